#include "game/ui/animations/NimPbBarSprite.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"

void NimPbBarSprite::created() {
    if (!progress)
        progress = node().component<Sprite>();
    progress->fill = 0;
}
void NimPbBarSprite::begin(bool show, float from, float to, TYPE type) {
    onStart.call(show);
    isIntentToShow = show;
    mShowType = type;
    mCurTime = 0;
    if (from > 0 || (show && from == 0))
        progress->fill = curAmount = from;
    fromAmount = from < 0 ? progress->fill : from;
    targetAmount = to;
    moves = true;
    switchOn(true);
}
void NimPbBarSprite::showByTime(float seconds, float from, float to) {
    time = seconds;
    begin(true, from, to, TYPE::TIME);
}
void NimPbBarSprite::showByDelta(float step, float from, float to) {
    delta = step;
    begin(true, from, to, TYPE::DELTA);
}
void NimPbBarSprite::hideByTime(float seconds, float from, float to) {
    if (seconds > 0)
        time = seconds;
    begin(false, from, to, TYPE::TIME);
}
void NimPbBarSprite::hideByDelta(float step, float from, float to) {
    if (step > 0)
        delta = step;
    begin(false, from, to, TYPE::DELTA);
}
void NimPbBarSprite::animationStep(float dt) {
    if (!moves)
        return;
    if (isIntentToShow ? curAmount < targetAmount : curAmount > targetAmount) {
        mCurTime += dt;
        if (mShowType == TYPE::TIME)
            curAmount = time > 0 && mCurTime < time ? mix(fromAmount, targetAmount, mCurTime / time) : targetAmount;
        else
            curAmount += isIntentToShow ? delta : -delta;
        progress->fill = curAmount;
        return;
    }
    progress->fill = curAmount;  // with steps it may end up to one step past the target
    moves = false;
    switchOn(false);
    onEnd.call(isIntentToShow);
}

void NimPbBarSprite::describe(Description<NimPbBarSprite>& d) { FIELDS(d, progress, TAG, time, delta); }
