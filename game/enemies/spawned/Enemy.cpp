#include "game/enemies/spawned/Enemy.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "game/enemies/spawned/EnemyAppear.h"
#include "game/enemies/spawned/EnemyDeadMode.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include <utility>

struct ClipSpeeds {
    const char* kind;
    float run, flyUp, fall;
};
static constexpr ClipSpeeds SPEEDS[] = {{Enemy::WOLF, 1.4f, 2, 2}, {Enemy::GHOUL, 1.3f, 2, 2.5f}, {Enemy::TREE, 1, 2, 2.5f}};

void Enemy::created() {
    look = model->component<Model>();
    ResetAniamtion();
}

void Enemy::showBlood(bool wanted) {
    wantsBlood = wanted;
    fitToView();
}

// One that has passed the hero fades before it comes between him and the camera. Its health bar is there as long as its figure.
void Enemy::fitToView() {
    if (!Hero::self)
        return;
    look->alpha = GameConfig::opacityAt(node().worldPosition());
    const bool passed = look->alpha < 1, falls = enemyAppear && !enemyAppear->CheckAppearEnd();
    if (blood)
        blood->setActive(wantsBlood && model->active() && !falls && !passed);
    if (warnEffect && passed)
        warnEffect->setActive(false);
}

void Enemy::ResetAniamtion() {
    const auto set = [this](const std::string& clip, float speed) {
        if (const Ref<ClipState> state = animation->state(clip))
            state->speed = speed;
    };
    for (const ClipSpeeds& speeds : SPEEDS)
        if (isKind(speeds.kind)) {
            set(runName, speeds.run);
            set(flyUpName, speeds.flyUp);
            set(fallName, speeds.fall);
        }
}

void Enemy::PauseAnimation() {
    isPaused = true;
    animation->setSpeed(0);
}

void Enemy::ResumeAnimation() {
    if (!std::exchange(isPaused, false))
        return;
    animation->setSpeed(1);
    ResetAniamtion();
}

void Enemy::OnSwipe(bool isLeft, Point place) {
    if (manager)
        manager->OnSwipe(isLeft, place);
}

void Enemy::describe(Description<Enemy>& d) {
    FIELDS(d, actionName, runName, attackName, leftHurtName, rightHurtName, die1Name, die2Name, flyUpName, flyStayName, flyHurtName, fallName,
           flyDeadName, actionKeyFrame, totalActionFrame);
    FIELDS(d, runSpeed, hurtDistance, hurtHeight, hurtTime, deadDistance, flyUpPercentage, flyHeight, backSpeed, flyStayTime, startStayTime,
           jumpPercentage, timeScale, stayTime, addStayTime);
    d.field("figure", &Enemy::model);  // "model" in a template means a file
    FIELDS(d, relive, headTrans, blood, jumpAttack, airTarget, forzen, warnEffect, normalAttack, normalActiveCollider, actionActiveCollider,
           deadTrans, deadEffect, enemyAppear, animation);
}
