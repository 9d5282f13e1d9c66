#pragma once
#include "engine/scene/Component.h"

// Stands beside UIGameRun, and knows how long after a hit the run counts the next one to the same combo.
class UIGameTools : public Component {
public:
    static Ref<UIGameTools> self;
    float getComboShowTime() const { return comboShowtime; }

    void created() override { self = this; }
    static void describe(Description<UIGameTools>& d);

private:
    float comboShowtime = 1.2f;  // real seconds
};
