#pragma once
#include "game/ui/animations/NimAnimation.h"

// Swings its node between two angles, with pauses, until startOutro() is called: for a gift that wants to be opened.
class NimShakeAnima : public NimAnimation {
public:
    float startSpeed = 10;  // degrees a second
    float minAngle = -20, maxAngle = 20, angleAfterOutro = 0;
    Vec3 direction{0, 1, 0};  // the axis
    int timeBeteenTimes = 0;  // it pauses after every (this + 1)th reversal
    float timeBetween = 0;    // seconds of a pause

    void startOutro() override;  // stops at once; the status becomes SHOW
    AnimaType getAnimaType() const override { return AnimaType::POSITION; }
    static void describe(Description<NimShakeAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    float mCurSpeed = 0, mCurAngle = 0, pause = 0;
    int counter = 0;
};
