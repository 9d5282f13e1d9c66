/*
 * Steps the scale along a straight line between two scales, with the ends exchanged for the outro.
 * The steps count calls of onUpdate(), not seconds.
 */
#include "game/ui/animations/NimScaleAnima.h"
#include "engine/scene/Description.h"

void NimScaleAnima::init(Vec3 from, Vec3 to, float speed, float acceleration) {
    startScale = from;
    endScale = to;
    startSpeed = speed;
    accelerate = acceleration;
    // This is a squared distance: with limitRate 1000 and scales 1 apart it is 0.001, so a phase
    // stops within about 0.03 of its end.
    limit = squared(to - from) / float(max(limitRate, 1));
}
void NimScaleAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    if (running()) {
        oriScale = entering() ? startScale : endScale;
        destScale = entering() ? endScale : startScale;
    }
    mCurSpeed = startSpeed;
    direct = normalised(destScale - oriScale);
    moved().setLocalScale(oriScale);
}
void NimScaleAnima::onUpdate(float) {
    mCurSpeed *= 1 + accelerate;
    const Vec3 next = moved().localScale() + direct * mCurSpeed;
    // The second test catches a step that jumps over the tolerance.
    if (squared(next - destScale) <= limit || squared(next - oriScale) >= squared(destScale - oriScale))
        stop();
    else
        moved().scaleTo(next);
}

void NimScaleAnima::describe(Description<NimScaleAnima>& d) { FIELDS(d, startScale, endScale, startSpeed, accelerate, limitRate); }
