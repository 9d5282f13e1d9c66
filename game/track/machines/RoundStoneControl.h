#pragma once
#include "engine/scene/Component.h"

// A great stone that rocks from side to side, by the clock.
class RoundStoneControl : public Component {
public:
    bool actived = true;
    void fixedStep(float dt) override;
    static void describe(Description<RoundStoneControl>& d);
};
