#pragma once
#include "engine/scene/Component.h"

class PositionTween;

// A belt: scrolls the texture on its node with the speed of a panel's slide, or once forth and back by its own clock.
class MoveUV : public Component {
public:
    bool Enable = true, ConnectedWithNoPlane = false;  // the latter: by its own clock
    float speedX = 0, speedY = 0, moveTime = 0;
    float upTime = 0;
    Ref<PositionTween> tp;

    void animationStep(float dt) override;
    static void describe(Description<MoveUV>& d);

private:
    float currentOffset = 0;
};
