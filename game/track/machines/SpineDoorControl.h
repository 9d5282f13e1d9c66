#pragma once
#include "engine/scene/Component.h"

// A door of spikes that travels from side to side, by the clock: 50 of its parent's units each way.
class SpineDoorControl : public Component {
public:
    void fixedStep(float dt) override;
    static void describe(Description<SpineDoorControl>& d);
};
