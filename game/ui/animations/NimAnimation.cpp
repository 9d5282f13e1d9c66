#include "game/ui/animations/NimAnimation.h"
#include "engine/scene/Description.h"

void NimAnimation::created() {
    if (!target)
        target = &node();
    mStartTime = timeToShow;
    onAwake();
}
void NimAnimation::enabled() {
    if (!startOnEnable || !autoEnabled)
        return;
    reset();
    startIntro(false);
}
void NimAnimation::disabled() {
    if (startOnDisable && autoEnabled)
        startOutro();
}

// The panel manager starts intros on nodes that were never active. So nothing before setActive() may depend on created().
void NimAnimation::startIntro(bool) {
    callback.call(*this, true, false);
    mEndTime = timerToEnd;
    stopAtEnd = timerToEnd > 0;
    if (!target)
        target = &node();
    target->setActive(true);
    fresh = false;
    mStatus = AnimaStatus::INTRO;
    onAnimaStart();
    switchOn(true);
}
void NimAnimation::startOutro() {
    callback.call(*this, false, false);
    if (!target)
        target = &node();
    fresh = false;
    mStatus = AnimaStatus::OUTRO;
    onAnimaStart();
    switchOn(true);
}
void NimAnimation::stop() {
    if (mStatus == AnimaStatus::INTRO)
        mStatus = AnimaStatus::SHOW;
    else if (mStatus == AnimaStatus::OUTRO)
        mStatus = AnimaStatus::HIDE;
    onAnimationEnd();
    if (removeAnimaAfterFinished)
        destroy();
}
void NimAnimation::reset() {
    mStartTime = timeToShow;
    mEndTime = timerToEnd;
    stopAtEnd = timerToEnd > 0;
}

void NimAnimation::interfaceStep(float dt) {
    if (mStartTime > 0) {
        mStartTime = max(mStartTime - dt, 0.0f);
        return;
    }
    if (mStartTime == 0 && timeToShow > 0) {
        mStartTime = -1;
        onTimeReach.call(*this, true);
    }
    if (running()) {
        onUpdate(dt);
        return;
    }
    if (fresh)
        return;
    if (mEndTime > 0) {
        mEndTime = max(mEndTime - dt, 0.0f);
        return;
    }
    if (mEndTime == 0 && timerToEnd > 0) {
        mEndTime = -1;
        onTimeReach.call(*this, false);
    }
    finishPhase();
}
void NimAnimation::finishPhase() {
    const bool in = mStatus == AnimaStatus::SHOW;
    callback.call(*this, in, true);
    if (!alive() || running())
        return;  // a listener closed the panel or started another phase
    if (in && stopAtEnd) {
        stopAtEnd = false;
        startOutro();
        return;
    }
    if (in ? hideAfterIntro : hideAfterFinish)
        node().setActive(false);
    if (disableAfterOutro || (in && disableAfterIntro))
        switchOn(false);
    autoEnabled = true;
}

void NimAnimation::describe(Description<NimAnimation>& d) {
    FIELDS(d, removeAnimaAfterFinished, mCurve, timeToShow, timerToEnd, disableAfterOutro, disableAfterIntro, startOnEnable, startOnDisable,
           hideAfterFinish, hideAfterIntro, target);
}
