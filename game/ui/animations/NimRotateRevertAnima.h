#pragma once
#include "game/ui/animations/NimAnimation.h"

// Swings its node between two angles, once there and back or in a loop.
class NimRotateRevertAnima : public NimAnimation {
public:
    float startAngle = -20, endAngle = 20;  // degrees
    bool loop = false;
    Vec3 direct{0, 0, 1};                     // the axis
    float startSpeed = 50, accelerate = 100;  // degrees per second; the acceleration always pulls towards endAngle

    void startOutro() override {}  // it has none
    AnimaType getAnimaType() const override { return AnimaType::SCALE; }
    static void describe(Description<NimRotateRevertAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    float mCurSpeed = 0, mCurAngle = 0;
};
