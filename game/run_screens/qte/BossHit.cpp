#include "game/run_screens/qte/BossHit.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameEventDispatcher.h"
#include "game/run_screens/qte/BossBattleManager.h"
#include "game/sounds/UIMusicManager.h"
#include <utility>

static constexpr int BORDER_DEPTH = 1, DEPTH = 2, TAUGHT_BORDER_DEPTH = 9, TAUGHT_DEPTH = 10;
static constexpr Colour MISSED{1, 0.29f, 0.22f, 1};
static constexpr float PRAISE_FADES = 0.3f, MISS_FADES = 0.6f;  // seconds: a miss must be understood
static constexpr float WIDEST_BORDER = 1.7f;                    // it closes on the target as the time runs out

void BossHit::created() { praise = mQTE.label->colour; }

void BossHit::show(BossBattleManager& overlay, int number) {
    manager = &overlay;
    state = BossQTEState::Perfect;
    isClicked = reported = false;
    isPlay = true;
    passTime = 0;
    node().setActive(true);
    for (const Ref<Tween>& tween : {clickTweenScale, clickTweenAlpha, clickTweenLabelScale, clickTweenLabelAlpha, disapperTweenAlpha}) {
        tween->stop();
        tween->rewind();
    }
    boxCollider->switchOn(true);
    mQTE.label->setText(textOf("{}", number));
    mQTE.label->colour = praise;
    mQTE.border->node().setLocalScale(WIDEST_BORDER);
    setDepths(BORDER_DEPTH, DEPTH);
}

void BossHit::setDepths(int border, int rest) {
    mQTE.border->depth = border;
    mQTE.bg->depth = mQTE.label->depth = boxCollider->depth = rest;
}

void BossHit::ChangeToTeach() { setDepths(TAUGHT_BORDER_DEPTH, TAUGHT_DEPTH); }

void BossHit::frameStep(float dt) {
    if (!awaitsTap())
        return;
    passTime += dt;
    mQTE.border->node().setLocalScale(mix(WIDEST_BORDER, 1, min(passTime / manager->greatTime, 1.0f)));
    if (manager->isGuided())
        return;
    if (state == BossQTEState::Perfect && passTime > manager->perfectTime) {
        state = BossQTEState::Great;
        disapperTweenAlpha->duration = manager->greatTime - manager->perfectTime;
        disapperTweenAlpha->restart();
    } else if (state == BossQTEState::Great && passTime > manager->greatTime) {
        state = BossQTEState::Failed;
        finish("失误");
    }
}

void BossHit::OnClickBoss() {
    if (!awaitsTap())
        return;
    isClicked = true;
    if (UIMusicManager::instance)
        UIMusicManager::instance->PlayClickQTE(true);
    disapperTweenAlpha->stop();
    for (const Ref<Tween>& tween : {clickTweenScale, clickTweenAlpha, clickTweenLabelScale})
        tween->restart();
    finish(state == BossQTEState::Perfect ? "完美" : "不错");
}

void BossHit::finish(const char* words) {
    boxCollider->switchOn(false);
    const bool missed = state == BossQTEState::Failed;
    mQTE.label->setText(words);
    mQTE.label->colour = missed ? MISSED : praise;
    clickTweenLabelAlpha->duration = missed ? MISS_FADES : PRAISE_FADES;
    clickTweenLabelAlpha->restart();
}

void BossHit::SendState() {
    if (!std::exchange(reported, true))
        GameEventDispatcher::dispatcherEvent(QTEResultEvent(state));
}

void BossHit::pause(bool paused) {
    isPlay = !paused;
    if (reported)
        return;
    if (isClicked)
        for (const Ref<Tween>& tween : {clickTweenScale, clickTweenAlpha, clickTweenLabelScale, clickTweenLabelAlpha})
            tween->switchOn(!paused);
    else if (state != BossQTEState::Perfect)
        (state == BossQTEState::Great ? disapperTweenAlpha : clickTweenLabelAlpha)->switchOn(!paused);
}

void BossHit::describe(Description<BossHit>& d) {
    FIELDS(d, mQTE, boxCollider, clickTweenScale, clickTweenAlpha, clickTweenLabelScale, clickTweenLabelAlpha, disapperTweenAlpha);
    MESSAGES(d, OnClickBoss, SendState);
}
