/*
 * Grows the scale in a straight line at a speed given in seconds, until it is as far from
 * startScale as endScale is.
 */
#include "game/ui/animations/NimStarAnima.h"
#include "engine/scene/Description.h"

void NimStarAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    // An outro keeps the intro's values, so from the full scale the next step outwards already
    // counts as arrival.
    if (!entering())
        return;
    mCurSpeed = startSpeed;
    oriScale = startScale;
    destScale = endScale;
    direct = normalised(destScale - oriScale);
    distance = length(destScale - oriScale);
    moved().setLocalScale(oriScale);
}
void NimStarAnima::onUpdate(float dt) {
    mCurSpeed += accelerate * dt;
    const Vec3 next = moved().localScale() + direct * (mCurSpeed * dt);
    const bool arrived = length(next - oriScale) >= distance;
    moved().scaleTo(arrived ? destScale : next);
    if (arrived)
        stop();
}

void NimStarAnima::describe(Description<NimStarAnima>& d) { FIELDS(d, startScale, endScale, startSpeed, accelerate); }
