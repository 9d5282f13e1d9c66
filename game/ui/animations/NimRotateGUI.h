#pragma once
#include "engine/scene/Component.h"

// Turns its node without end while it is on, or brings it to an angle, as a lucky wheel does.
class NimRotateGUI : public Component {
public:
    float Speed = 100;  // degrees a second
    Vec3 Axis{0, 0, 1};

    void RotateFree();
    void RotateTo(float angle);  // turns that far, then shows that angle
    void RotateTo(float angle, float newSpeed);
    float RotateToAtLeastRound(float angle, float newSpeed);  // answers the angle it will show, a full turn more where needed
    bool isFree() const { return freeRot; }

    void created() override { origSpeed = Speed; }
    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<NimRotateGUI>& d);

private:
    float angle = 0, toAngle = 0, origSpeed = 0, rotatedAngle = 0, maxAngle = 360;
    bool freeRot = true, greater = false;
};
