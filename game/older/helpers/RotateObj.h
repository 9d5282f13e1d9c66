#pragma once
#include "engine/scene/Component.h"

class PositionTween;

// A wheel. It turns at the speed of a panel's slide, or steadily without one.
class RotateObj : public Component {
public:
    bool Enable = true;
    float rotateSpeedZ = 60;
    float upTime = 0;  // seconds since the slide began
    Ref<PositionTween> tp;

    // The progress of the slide since `currentOffset`, per unit of its length. Updates `currentOffset`.
    static float advance(const PositionTween& slide, float upTime, float& currentOffset);

    void animationStep(float dt) override;
    static void describe(Description<RotateObj>& d);

private:
    float currentOffset = 0, angle = 0;
};
