#pragma once
#include "engine/scene/Component.h"

class PositionTween;

// A belt: scrolls the texture on its node at the speed of a panel's slide, or by its own timer once forth and back.
class MoveUV : public Component {
public:
    bool Enable = true, ConnectedWithNoPlane = false;  // the latter: by its own timer
    float speedX = 0, speedY = 0, moveTime = 0;
    float upTime = 0;
    Ref<PositionTween> tp;

    void animationStep(float dt) override;
    static void describe(Description<MoveUV>& d);

private:
    float currentOffset = 0;
};
