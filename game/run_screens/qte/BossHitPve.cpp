#include "game/run_screens/qte/BossHitPve.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameEventDispatcher.h"
#include "game/sounds/UIMusicManager.h"

void BossHitPve::showTime() { mQTE.label->setText(textOf("{:.2f} 秒", lifeTime - passTime)); }

void BossHitPve::frameStep(float dt) {
    passTime += dt;
    passTime > lifeTime ? finish(BossQTEState::Failed) : showTime();
}

void BossHitPve::OnClickBoss() {
    if (clickCountMax < 1)
        return;
    clickTweenScale->restart();
    if (UIMusicManager::instance)
        UIMusicManager::instance->PlayClickQTE(true);
    if (--clickCountMax < 1)
        finish(BossQTEState::Perfect);
}

void BossHitPve::finish(BossQTEState grade) {
    state = grade;
    node().destroy();
    GameEventDispatcher::dispatcherEvent(QTEResultEvent(state));
}

void BossHitPve::describe(Description<BossHitPve>& d) {
    FIELDS(d, lifeTime, clickCountMax, Finger, mQTE, clickTweenScale);
    MESSAGES(d, OnClickBoss);
}
