#include "game/ui/animations/NimScaleAnima.h"
#include "engine/scene/Description.h"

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
    if (squared(next - oriScale) >= squared(destScale - oriScale))
        stop();
    else
        moved().setLocalScale(next);
}

void NimScaleAnima::describe(Description<NimScaleAnima>& d) { FIELDS(d, startScale, endScale, startSpeed, accelerate); }
