#pragma once
#include "engine/scene/Component.h"

// Turns slowly about its own z axis, each time it is shown at another speed.
class SkillRotate : public Component {
public:
    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<SkillRotate>& d);

private:
    float rotSpeed = 0;  // radians a second
};
