#pragma once
#include "engine/scene/Component.h"

// A door of spikes that travels from side to side, by the clock.
class SpineDoorControl : public Component {
public:
    float reach = 50;  // to each side
    void fixedStep(float dt) override;
    static void describe(Description<SpineDoorControl>& d);
};
