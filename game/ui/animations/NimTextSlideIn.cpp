/*
 * Moves a node and fades its widget by one shared progress value. begin() sets the ends for a
 * phase and switches the component on; animationStep() then waits out the delay, places the text
 * through stand(), and switches the component off on arrival. created() works out the distance and
 * the acceleration once, so later changes to the positions or times do not reach them.
 */
#include "game/ui/animations/NimTextSlideIn.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"

void NimTextSlideIn::created() {
    distance = length(endPos - startPos);
    startTime = timeToStart;
    widget = node().component<Widget>();
    if (timeCount <= 0)
        return;
    // A distance of 100 in 2 seconds from a speed of 10 gives 2 * (100 - 20) / 4 = 40; progress()
    // then reaches (20 + 80) / 100 = 1 after 2 seconds.
    if (mSlideMode == SLIDEMODE::DISTANCE)
        slideAcceleration = 2 * (distance - startSpeed * timeCount) / (timeCount * timeCount);
    if (mSlideMode == SLIDEMODE::TIME)
        slideAcceleration = (maxSpeed - startSpeed) / timeCount;
}
void NimTextSlideIn::enabled() {
    if (starting)
        return;
    if (resetOnEnable)
        reset();
    if (startOnEnable)
        startIntro();
    else
        switchOn(false);
}
void NimTextSlideIn::reset() {
    speed = startSpeed;
    // begin() does not renew the delay, so a phase started without a reset has only what is left
    // of it.
    startTime = timeToStart;
    deltaTime = 0;
    mStatus = STATUS::Hide;
}
void NimTextSlideIn::begin(STATUS phase) {
    const bool in = phase == STATUS::Intro;
    mStatus = phase;
    deltaTime = 0;
    oriPos = in ? startPos : endPos;
    destPos = in ? endPos : startPos;
    oriAlpha = in ? startAlpha : endAlpha;
    destAlpha = in ? endAlpha : startAlpha;
    speed = startSpeed;
    // The text takes its first position and alpha before it is switched on.
    stand(0);
    starting = true;
    switchOn(true);
    starting = false;
}
void NimTextSlideIn::startIntro() { begin(STATUS::Intro); }
void NimTextSlideIn::startOutro() { begin(STATUS::Outro); }

void NimTextSlideIn::stand(float part) {
    node().setLocalPosition(mix(oriPos, destPos, part));
    if (widget)
        widget->alpha = mix(oriAlpha, destAlpha, part);
}
float NimTextSlideIn::progress() {
    if (mSlideMode != SLIDEMODE::TIME)
        return distance > 0 ? (deltaTime * startSpeed + deltaTime * deltaTime * slideAcceleration / 2) / distance : 1;
    // In this mode the speed grows with each call, so progress() must be called once a step.
    speed *= 1 + slideAcceleration;
    return timeCount > 0 ? speed * deltaTime / timeCount : 1;
}
void NimTextSlideIn::animationStep(float dt) {
    if (startTime > 0) {
        startTime -= dt;
        return;
    }
    deltaTime += dt;
    const float part = progress();
    const bool arrived = part >= 1 || part <= -1;
    // A negative progress holds the text at its start instead of moving it behind it.
    stand(arrived ? 1 : max(part, 0.0f));
    if (!arrived)
        return;
    mStatus = mStatus == STATUS::Intro ? STATUS::Show : STATUS::Hide;
    switchOn(false);
}

void NimTextSlideIn::describe(Description<NimTextSlideIn>& d) {
    FIELDS(d, startAlpha, endAlpha, startPos, endPos, resetOnEnable, startOnEnable, timeToStart, timeCount, startSpeed, maxSpeed, slideAcceleration,
           mSlideMode);
    MESSAGES(d, startIntro, startOutro);
}
