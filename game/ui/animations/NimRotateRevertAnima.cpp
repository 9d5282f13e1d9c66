#include "game/ui/animations/NimRotateRevertAnima.h"
#include "engine/scene/Description.h"

void NimRotateRevertAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    mCurSpeed = startSpeed;  // it goes on from the angle at which it stands
}
void NimRotateRevertAnima::onUpdate(float dt) {
    mCurSpeed += accelerate * dt;
    mCurAngle += mCurSpeed * dt;
    if (mCurAngle > endAngle) {
        mStatus = AnimaStatus::OUTRO;
        mCurSpeed = -startSpeed;
        mCurAngle = endAngle;
    } else if (mCurAngle < startAngle) {
        if (loop) {
            mCurAngle = startAngle;
            mStatus = AnimaStatus::INTRO;
            mCurSpeed = startSpeed;
        } else
            stop();
    }
    moved().turnTo(Turn::degrees(direct * mCurAngle));
}

void NimRotateRevertAnima::describe(Description<NimRotateRevertAnima>& d) { FIELDS(d, startAngle, endAngle, loop, direct, startSpeed, accelerate); }
