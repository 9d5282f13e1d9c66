#include "game/ui/animations/NimPopUpAnimation.h"
#include "engine/scene/Description.h"

Vec3 NimPopUpAnimation::from() const {
    if (!useTarget || !mTarget)
        return startPos;
    const Ref<Node> room = moved().parent();
    return room ? room->placement().toLocal(mTarget->worldPosition()) : startPos;
}
void NimPopUpAnimation::onAnimaStart() {
    NimAnimation::onAnimaStart();
    if (entering() || !outroSpeedAtEnd)
        mCurSpeed = speed;
    oriScale = entering() ? startScale : endScale;
    destScale = entering() ? endScale : startScale;
    oriPos = entering() ? from() : endPos;
    destPos = entering() ? endPos : from();
    distance = length(destScale - oriScale);
    scaleDirect = normalised(destScale - oriScale);
    moved().setLocalPosition(oriPos);
    moved().setLocalScale(oriScale);
}
void NimPopUpAnimation::onUpdate(float dt) {
    mCurSpeed += accelerata * dt;
    const Vec3 next = moved().localScale() + scaleDirect * (mCurSpeed * dt);
    const float done = length(next - oriScale);
    const bool arrived = done >= distance;
    moved().scaleTo(arrived ? destScale : next);
    moved().moveTo(arrived ? destPos : mix(oriPos, destPos, done / distance));
    if (arrived)
        stop();
}

void NimPopUpAnimation::describe(Description<NimPopUpAnimation>& d) {
    FIELDS(d, startScale, endScale, startPos, endPos, mTarget, useTarget, speed, accelerata, outroSpeedAtEnd);
}
