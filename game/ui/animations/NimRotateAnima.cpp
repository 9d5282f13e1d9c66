#include "game/ui/animations/NimRotateAnima.h"
#include "engine/scene/Description.h"

void NimRotateAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    if (entering())
        mCurSpeed = startSpeed;
    else if (running())
        mCurSpeed = -mCurSpeed;
    mCurAngle = 0;
}
void NimRotateAnima::onUpdate(float dt) {
    mCurSpeed += accelerate * dt;
    mCurAngle += mCurSpeed * dt;
    if (max(mCurAngle, -mCurAngle) > rotateAngle)
        mCurAngle = rotateAngle;
    moved().turnTo(Turn::degrees(direct * mCurAngle));
    if (mCurAngle >= rotateAngle)
        stop();
}

void NimRotateAnima::describe(Description<NimRotateAnima>& d) { FIELDS(d, rotateAngle, direct, startSpeed, accelerate); }
