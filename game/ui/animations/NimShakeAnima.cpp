/*
 * Turns the node back and forth about an axis, reversing the speed at each limit and resting at
 * zero rotation during a pause. It starts from the node's present angle, and mCurAngle keeps the
 * limit through a pause, so the swing goes on from there.
 */
#include "game/ui/animations/NimShakeAnima.h"
#include "engine/scene/Description.h"

void NimShakeAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    mCurSpeed = startSpeed;
    const float angle = dot(moved().localDegrees(), direction);
    // So 340 becomes -20, which can be compared with minAngle.
    mCurAngle = angle > 180 ? angle - 360 : angle;  // localDegrees() returns 0 to 360
}
void NimShakeAnima::startOutro() {
    stop();
    moved().setLocalTurn(Turn::about(direction, angleAfterOutro));
}
void NimShakeAnima::onUpdate(float dt) {
    if (pause > 0) {
        pause -= dt;
        moved().turnTo({});
        return;
    }
    mCurAngle += mCurSpeed * dt;
    if (mCurAngle < minAngle || mCurAngle > maxAngle) {
        mCurSpeed = -mCurSpeed;
        // Without this the next step could still be outside and reverse the speed again.
        mCurAngle = clamp(mCurAngle, minAngle, maxAngle);
        if (counter > 0)
            --counter;
        else {
            pause = timeBetween;
            counter = timeBeteenTimes;
        }
    }
    moved().turnTo(Turn::about(direction, mCurAngle));
}

void NimShakeAnima::describe(Description<NimShakeAnima>& d) {
    FIELDS(d, startSpeed, minAngle, maxAngle, direction, angleAfterOutro, timeBeteenTimes, timeBetween);
}
