#pragma once
#include "game/ui/AutoSort.h"

// Rearranges the row that contains its node (AutoSort) when the node is shown or hidden.
class UISortItem : public Component {
public:
    void created() override;
    void enabled() override;
    void disabled() override;
    static void describe(Description<UISortItem>& d);

private:
    Ref<AutoSort> sort;
};
