#pragma once
#include "engine/scene/Component.h"

class PositionTween;

// A wheel. It turns with the speed of a panel's slide, or steadily if it has none to follow.
class RotateObj : public Component {
public:
    bool Enable = true;
    float rotateSpeedZ = 60;
    float upTime = 0;  // seconds since the slide began
    Ref<PositionTween> tp;

    // How far the slide's curve went since `currentOffset`, per unit of its way. It moves `currentOffset` on.
    static float advance(const PositionTween& slide, float upTime, float& currentOffset);

    void animationStep(float dt) override;
    static void describe(Description<RotateObj>& d);

private:
    float currentOffset = 0, angle = 0;
};
