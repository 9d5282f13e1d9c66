#pragma once
#include "engine/scene/Component.h"

// Spins its node continuously while it is on, or turns it to an angle, as for a lucky wheel.
class NimRotateGUI : public Component {
public:
    float Speed = 100;  // degrees a second
    Vec3 Axis{0, 0, 1};

    void RotateFree();
    void RotateTo(float angle);  // turns by that much, then stops at that angle
    void RotateTo(float angle, float newSpeed);
    float RotateToAtLeastRound(float angle, float newSpeed);  // returns the angle at which it stops, which may include an additional turn
    bool isFree() const { return freeRot; }

    void created() override { origSpeed = Speed; }
    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<NimRotateGUI>& d);

private:
    float angle = 0, toAngle = 0, origSpeed = 0, rotatedAngle = 0, maxAngle = 360;
    bool freeRot = true, greater = false;
};
