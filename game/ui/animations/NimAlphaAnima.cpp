#include "game/ui/animations/NimAlphaAnima.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"

void NimAlphaAnima::setAlpha(float alpha) {
    if (!widget)
        widget = moved().component<Widget>();
    if (widget)
        widget->alpha = alpha;
}
void NimAlphaAnima::reset() {
    NimAnimation::reset();
    if (!target)
        target = &node();
    setAlpha(startAlpha);
}
void NimAlphaAnima::onAnimaStart() {
    NimAnimation::onAnimaStart();
    if (running()) {
        oriAlpha = entering() ? startAlpha : endAlpha;
        destAlpha = entering() ? endAlpha : startAlpha;
        speed = entering() ? startSpeed : -speed;
    }
    setAlpha(oriAlpha);
}
void NimAlphaAnima::onUpdate(float dt) {
    if (!widget) {
        stop();
        return;
    }
    speed += accelerate * dt;
    const float low = min(oriAlpha, destAlpha), high = max(oriAlpha, destAlpha), next = widget->alpha + dt * speed;
    setAlpha(clamp(next, low, high));
    if (next > low && next < high)
        return;
    if (revert)
        speed = -speed;
    else
        stop();
}

void NimAlphaAnima::describe(Description<NimAlphaAnima>& d) { FIELDS(d, startAlpha, endAlpha, startSpeed, accelerate, revert); }
