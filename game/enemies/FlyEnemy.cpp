#include "game/enemies/FlyEnemy.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

static constexpr int KIND = 5;

void FlyEnemy::EnemyReset() {
    FlyingEnemy::EnemyReset();
    deadMode->setActive(false);
    resetBlood();
    if (templateBack < 0)
        templateBack = backDistance;
    backDistance = heroStands() ? BACK_WHERE_HERO_STANDS : templateBack;
}

void FlyEnemy::FirstState() {
    if (actionType != 0)
        SetState(STATE_ACTION);
    else
        afterAction();
}
void FlyEnemy::afterAction() {
    const bool roseOrSank = actionType == RISES || actionType == SINKS;
    if (!roseOrSank && sweeps())
        openAndRun();
    else
        SetState(STATE_READY);
}
void FlyEnemy::openAndRun() {
    openNormalAttack = !standsOnWaveLevel();
    SetState(STATE_RUN);
}

// It aims at where the hero will be when it sets off.
void FlyEnemy::takeAim() {
    PlayAnimation(readyName, true);
    if (runType == COMES || runType == FLEES)
        head(runType == COMES ? towardsHero() : -towardsHero());
    else if (runType == MEETS && activeDistance >= 0)
        SetColliderPoint(*playerTrans, animationTime, -1);
    else if (runType == MEETS) {
        SetColliderPoint(*playerTrans, 0, -1);
        openAndRun();
    }
}

void FlyEnemy::InitState(int state, int animationId) {
    switch (state) {
    case STATE_READY: takeAim(); break;
    case STATE_START: PlayAnimation(startName, true); break;
    case STATE_RUN: PlayAnimation(runName); break;
    case STATE_DEAD_SHATTER: {
        model->setActive(false);
        deadMode->setActive(true);
        const Ref<ClipPlayer> clips = deadMode->component<ClipPlayer>();
        const Ref<ClipState> clip = clips ? clips->defaultState() : Ref<ClipState>();
        if (clip)
            clips->restart(clip->name);
        deadTime = clip ? clip->length() : 0;
        break;
    }
    default: FlyingEnemy::InitState(state, animationId);
    }
}

void FlyEnemy::StateLogic(int state, float dt) {
    if (state < STATE_READY)
        return FlyingEnemy::StateLogic(state, dt);
    curTime += dt;
    if (state == STATE_START)
        advance(dt * runSpeed);
    if (curTime < (state == STATE_DEAD_SHATTER ? deadTime : animationTime))
        return;
    if (state == STATE_READY)
        SetState(STATE_START);
    else if (state == STATE_START)
        openAndRun();
    else
        Recycle();
}

void FlyEnemy::OnHurt(bool) {
    if (!isEnemyDead && !CheckEnemyHurt() && takeHit(KIND))
        SetState(STATE_HURT);
}
void FlyEnemy::AftHurtEvent() {
    if (sweeps())
        runType = MEETS;
    SetState(STATE_READY);
}
bool FlyEnemy::OnDead() {
    if (isEnemyDead || !isEnemyVisible)
        return false;
    SetState(STATE_DEAD);
    die();
    return true;
}

void FlyEnemy::describe(Description<FlyEnemy>& d) { FIELDS(d, readyName, startName, deadMode); }
