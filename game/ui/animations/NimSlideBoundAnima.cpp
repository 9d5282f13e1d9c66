/*
 * Speeds the node up towards destPos and, on arrival, either stops it or sends it back with part
 * of its speed, until the same acceleration brings it in again. With the default factor, an
 * arrival at 10 leaves at -2.
 */
#include "game/ui/animations/NimSlideBoundAnima.h"
#include "engine/scene/Description.h"

static constexpr float SLOW = 2;  // squared speed at which it stops

void NimSlideBoundAnima::onAnimaStart() {  // doesn't clear autoEnabled: it may start again at any time
    oriPos = entering() ? startPos : endPos;
    destPos = entering() ? endPos : startPos;
    direction = normalised(destPos - oriPos);
    speed = entering() ? direction * startSpeed : Vec3{};
    mCurPos = oriPos;
    moving = false;
    moved().setLocalPosition(oriPos);
}
void NimSlideBoundAnima::onUpdate(float dt) {
    if (mCurve == CURVE::LINE)
        speed = speed + direction * (accelerate * dt);
    mCurPos = mCurPos + speed * dt;
    const Vec3 way = mCurPos - oriPos;
    // The dot product rules out a rebound that has gone past the start on the far side, where the
    // distance alone would look like arrival.
    const bool arrived = squared(way) >= squared(destPos - oriPos) && dot(way, direction) >= 0;
    moved().moveTo(arrived ? destPos : mCurPos);
    if (!arrived) {
        moving = true;
        return;
    }
    // If the node has not left destPos since the last bounce, it stops too.
    if (!(entering() ? boundIntro : boundOutro) || squared(speed) <= SLOW || !moving) {
        stop();
        return;
    }
    moving = false;
    mCurPos = destPos;
    speed = speed * boundFactory;
}

void NimSlideBoundAnima::describe(Description<NimSlideBoundAnima>& d) {
    FIELDS(d, startPos, endPos, startSpeed, accelerate, boundIntro, boundOutro, boundFactory);
}
