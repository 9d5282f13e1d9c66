#pragma once
#include "engine/scene/Component.h"

// A slab that slides 35 of its parent's units to its right and back, again and again from the moment it is shown.
class StoneDoorControl : public Component {
public:
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<StoneDoorControl>& d);

private:
    float startTime = 0;  // seconds since it was shown
};
