#pragma once
#include "game/ui/animations/NimAnimation.h"

// Shakes its node between two angles, with rests, until its outro is asked for: a gift that wants to be opened.
class NimShakeAnima : public NimAnimation {
public:
    float startSpeed = 10;  // degrees a second
    float minAngle = -20, maxAngle = 20, angleAfterOutro = 0;
    Vec3 direction{0, 1, 0};  // the axis
    int timeBeteenTimes = 0;  // it rests after every (this + 1)th turning back
    float timeBetween = 0;    // and for so many seconds

    void startOutro() override;  // it stands at once, and counts as shown
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimShakeAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    float mCurSpeed = 0, mCurAngle = 0, pause = 0;
    int counter = 0;
};
