#pragma once
#include "engine/scene/Component.h"

// Places the visible sprites and labels below its node side by side, centred as one group: <CentredRow gap="10" width="280"/>.
// A group wider than `width` is scaled down. Call layOut() after changing what they show.
class CentredRow : public Component {
public:
    void layOut();

    void enabled() override { layOut(); }
    static void describe(Description<CentredRow>& d);

private:
    float gap = 10, width = 0;  // width 0: no limit
};
