/*
 * Moves the node in a straight line with a speed that changes with time. onAnimaStart() chooses
 * the ends and derives the direction and the squared distance, and onUpdate() advances mCurPos
 * until it is that far from oriPos. Derived classes read travelled() to match other changes to the
 * path.
 */
#include "game/ui/animations/NimSlideAnima2.h"
#include "engine/scene/Description.h"

void NimSlideAnima2::init(Vec3 from, Vec3 to, float firstSpeed, float acceleration) {
    startPos = from;
    endPos = to;
    startSpeed = firstSpeed;
    accelerate = acceleration;
}
void NimSlideAnima2::onAnimaStart() {
    NimAnimation::onAnimaStart();
    if (running()) {
        oriPos = entering() ? startPos : endPos;
        destPos = entering() ? endPos : startPos;
        // Equal heights leave no vertical part in direct; startPos and endPos themselves stay
        // unchanged.
        if (horizon)
            oriPos.y = destPos.y = node().localPosition().y;
    }
    mCurPos = oriPos;
    direct = normalised(destPos - oriPos);
    speed = direct * startSpeed;
    distance = squared(destPos - oriPos);
    moved().setLocalPosition(oriPos);
}
void NimSlideAnima2::onUpdate(float dt) {
    speed = speed + direct * (dt * accelerate);
    if (mCurve == CURVE::LINE)
        mCurPos = mCurPos + speed * dt;
    const bool arrived = squared(mCurPos - oriPos) >= distance;
    moved().moveTo(arrived ? destPos : mCurPos);
    if (arrived)
        stop();
}
// Halfway along the path this is 0.25, not 0.5. A path without length counts as finished.
float NimSlideAnima2::travelled() const { return distance > 0 ? min(squared(mCurPos - oriPos) / distance, 1.0f) : 1; }

void NimSlideAnima2::describe(Description<NimSlideAnima2>& d) { FIELDS(d, startPos, endPos, startSpeed, accelerate, horizon); }
