#pragma once
#include "game/ui/animations/NimAnimation.h"

// Turns its node by an angle; the outro turns the other way.
class NimRotateAnima : public NimAnimation {
public:
    float rotateAngle = 0;                 // degrees
    Vec3 direct{0, 0, 1};                  // the axis
    float startSpeed = 0, accelerate = 0;  // degrees a second

    AnimaType getAnimaType() const override { return AnimaType::SCALE; }
    static void describe(Description<NimRotateAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;
    float mCurSpeed = 0, mCurAngle = 0;
};
