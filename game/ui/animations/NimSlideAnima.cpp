/*
 * Moves the node in a straight line by steps that count calls, not seconds: with a speed of 10 and
 * an acceleration of 0.1 they are 11, 12.1 and so on.
 */
#include "game/ui/animations/NimSlideAnima.h"
#include "engine/scene/Description.h"

void NimSlideAnima::init(Vec3 from, Vec3 to, float speed, float acceleration) {
    startPos = from;
    endPos = to;
    startSpeed = speed;
    accelerate = acceleration;
}
void NimSlideAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    if (running()) {
        oriPos = entering() ? startPos : endPos;
        destPos = entering() ? endPos : startPos;
    }
    mCurSpeed = startSpeed;
    direct = normalised(destPos - oriPos);
    moved().setLocalPosition(oriPos);
}
void NimSlideAnima::onUpdate(float) {
    mCurSpeed *= 1 + accelerate;
    const Vec3 next = moved().localPosition() + direct * mCurSpeed;
    // The distance is measured from the start, so a step beyond the end also counts as arrival,
    // and the node is put exactly on destPos.
    const bool arrived = squared(next - oriPos) >= squared(destPos - oriPos);
    moved().moveTo(arrived ? destPos : next);
    if (arrived)
        stop();
}

void NimSlideAnima::describe(Description<NimSlideAnima>& d) { FIELDS(d, startPos, endPos, startSpeed, accelerate); }
