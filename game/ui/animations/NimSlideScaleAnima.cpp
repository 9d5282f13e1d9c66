/*
 * Adds a change of scale to the slide, driven by travelled() and not by time. The scale is set
 * before the base class moves the node, so it belongs to the position of the step before.
 */
#include "game/ui/animations/NimSlideScaleAnima.h"
#include "engine/scene/Description.h"

void NimSlideScaleAnima::onAnimaStart() {
    NimSlideAnima2::onAnimaStart();
    if (running()) {
        oriScale = entering() ? startScale : endScale;
        destScale = entering() ? endScale : startScale;
    }
    moved().setLocalScale(oriScale);
}
void NimSlideScaleAnima::onUpdate(float dt) {
    const float rate = travelled(), p = revertProgress;
    if (p <= 0)
        moved().scaleTo(mix(oriScale, destScale, rate));
    else if (rate < p)
        moved().scaleTo(mix(oriScale, destScale, rate / p));
    else
        moved().scaleTo(mix(destScale, oriScale, clamp(1 - (1 - rate) / p, 0.0f, 1.0f)));
    NimSlideAnima2::onUpdate(dt);
}
void NimSlideScaleAnima::onAnimationEnd() { moved().scaleTo(revertProgress > 0 ? oriScale : destScale); }

void NimSlideScaleAnima::describe(Description<NimSlideScaleAnima>& d) { FIELDS(d, startScale, endScale, revertProgress); }
