/*
 * onUpdate() steps the scale towards destScale, and arrive() decides what follows: a stop, another
 * swing through rebound(), or the final shrink. goTo() derives each leg's direction and tolerance
 * from oriScale, so oriScale has to be set first. In an intro, bouncing turns true at the first
 * arrival; in an outro that grows first it is true from the start and turns false when the shrink
 * begins.
 */
#include "game/ui/animations/NimScaleBoundAnima.h"
#include "engine/scene/Description.h"

void NimScaleBoundAnima::init(Vec3 from, Vec3 to, float speed, float acceleration) {
    startScale = from;
    endScale = to;
    startSpeed = speed;
    accelerate = acceleration;
}
void NimScaleBoundAnima::goTo(Vec3 scale) {
    destScale = scale;
    direct = normalised(destScale - oriScale);
    limit = squared(destScale - oriScale) / float(max(limitRate, 1));
}
void NimScaleBoundAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    power = 1;
    mCurSpeed = startSpeed;
    if (running()) {
        bouncing = !entering() && boundInOutro;
        oriScale = entering() ? startScale : endScale;
        goTo(entering() ? endScale : bouncing ? endScale * (1 + BounceFactor) : startScale);
        // It needs the destScale that goTo() has just set. For an intro with the defaults the
        // tolerance is 0.8 * 0.8 / 50 = 0.0128 of endScale squared.
        limit2 = squared(destScale * (1 - BounceFactor)) / float(max(boundLimitRate, 1));
    }
    moved().setLocalScale(oriScale);
}
void NimScaleBoundAnima::onUpdate(float) {
    mCurSpeed *= 1 + accelerate;
    const Vec3 next = moved().localScale() + direct * mCurSpeed;
    const bool passed = squared(next - oriScale) >= squared(destScale - oriScale);
    if (passed || squared(next - destScale) <= limit)
        arrive(next);
    else
        moved().scaleTo(next);
}
void NimScaleBoundAnima::arrive(Vec3 next) {
    moved().scaleTo(destScale);
    const bool near = squared(destScale - endScale) <= limit2;
    if (entering()) {
        if (bouncing && near)
            stop();
        else {
            bouncing = true;
            rebound();
        }
    } else if (!bouncing)
        stop();
    else if (!near)
        rebound();
    else {
        bouncing = false;
        moved().scaleTo(next);
        oriScale = endScale;
        goTo(startScale);
    }
}
void NimScaleBoundAnima::rebound() {
    oriScale = destScale;
    mCurSpeed = startSpeed;
    if (!upper)
        ++power;
    // In a first intro the first swing is 0.2 / (1 * 2) = 0.1 upwards, and its square, 0.01, is
    // within 0.0128. With a smaller tolerance the next is 0.2 / (2 * 2) = 0.05 downwards.
    const float swing = BounceFactor / (power * changeRate);
    goTo(endScale * (upper ? 1 + swing : 1 - swing));
    upper = !upper;
}
void NimScaleBoundAnima::onAnimationEnd() {
    power = 0;
    moved().scaleTo(destScale);
}

void NimScaleBoundAnima::describe(Description<NimScaleBoundAnima>& d) {
    FIELDS(d, startScale, endScale, startSpeed, accelerate, BounceFactor, changeRate, boundInOutro, limitRate, boundLimitRate);
}
