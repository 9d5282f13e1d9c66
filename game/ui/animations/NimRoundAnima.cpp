/*
 * Each step changes an angle and a radius and puts the node at that point of an ellipse around the
 * centre. A start calls begin() for the working values, then onUpdate(0) to show the first
 * position without turning. swept adds up the degrees done and ends the phase once it reaches
 * angleCount, unless stopBaseOnRadio ends it sooner.
 */
#include "game/ui/animations/NimRoundAnima.h"
#include "engine/scene/Description.h"
#include <cmath>

static constexpr float AngleToRadio = 0.017453292f;

void NimRoundAnima::onAwake() {
    if (!useTag || !(tag1 || tag2))
        return;
    // With only one node given, both ends are that node, so it becomes the centre and the radius
    // is 0.
    const Vec3 a = (tag1 ? tag1 : tag2)->localPosition(), b = (tag2 ? tag2 : tag1)->localPosition();
    origon = {(a.x + b.x) / 2, (a.y + b.y) / 2};
    radio = length(b - a) / 2;
}
void NimRoundAnima::begin(float angle) {
    mCurAngle = angle;
    mCurSpeed = rotateSpeed;
    mCurRadio = radio;
    swept = 0;
}
void NimRoundAnima::reset() {
    NimAnimation::reset();
    begin(startAngle);
}
void NimRoundAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    begin(entering() ? startAngle : 0);
    onUpdate(0);
}
void NimRoundAnima::onUpdate(float dt) {
    if (swept >= angleCount) {
        stop();
        return;
    }
    mCurSpeed += accelerate * dt;
    mCurRadio += (entering() ? radioAccelerate : -radioAccelerate) * dt;
    const float bounded = clamp(mCurRadio, minRadio, maxRadio);
    const bool met = bounded != mCurRadio;
    mCurRadio = bounded;
    turn(dt * mCurSpeed);
    const float angle = mCurAngle * AngleToRadio;
    moved().moveTo({mCurRadio * std::cos(angle) * xRate + origon.x, mCurRadio * std::sin(angle) * yRate + origon.y, moved().localPosition().z});
    if (met && stopBaseOnRadio && dt > 0)
        stop();  // but not when the set-up has limited the radius
}
void NimRoundAnima::turn(float by) {
    swept += by;
    const float way = entering() == isClockwise ? -1 : 1;
    mCurAngle += way * by;
    // An overshoot is cut to the exact end: from 350, a step of 20 makes swept 370, and a
    // clockwise intro of 360 ends at startAngle - 360.
    if (swept > angleCount)
        mCurAngle = startAngle + (entering() ? way * angleCount : 0);
}

void NimRoundAnima::describe(Description<NimRoundAnima>& d) {
    FIELDS(d, origon, radio, minRadio, maxRadio, radioAccelerate, stopBaseOnRadio, rotateSpeed, accelerate, angleCount, startAngle, xRate, yRate,
           isClockwise, useTag, tag1, tag2);
}
