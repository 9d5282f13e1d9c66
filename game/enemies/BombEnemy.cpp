#include "game/enemies/BombEnemy.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"

static constexpr int KIND = 2;

BombEnemy::Entry BombEnemy::entry() const {
    constexpr Entry ENTRIES[] = {Entry::None, Entry::Appear, Entry::Stand, Entry::Left, Entry::Right};
    return ENTRIES[clamp(actionType, 0, int(std::size(ENTRIES)) - 1)];
}

void BombEnemy::EnemyReset() {
    WalkingEnemy::EnemyReset();
    bombEffect->setActive(false);
    isAttack = false;
    startSpeed = height = 0;
    standOpenly();
}

void BombEnemy::EnemyLogic(float) {
    if (curState != STATE_RUN || !(runType == MEETS || (runType == COMES && !isAttack)))
        return;
    if (RunLevel::self->hasBus() ? ahead() < attackDistance : ahead() > attackDistance)
        return;
    isAttack = true;
    SetState(STATE_ATTACK);
    startSpeed = gravity * animationTime * -0.5f;
}

void BombEnemy::InitState(int state, int animationId) {
    if (state != STATE_BOMB)
        return WalkingEnemy::InitState(state, animationId);
    isEnemyDead = true;  // the hero may have run into it
    normalAttack->setActive(false);
    AudioManager::PlayOnce(deadSound);
    maxDuration = explode(bombEffect);
}

void BombEnemy::StateLogic(int state, float dt) {
    if (state == STATE_ATTACK)
        leap(dt);
    else if (state == STATE_BOMB) {
        curTime += dt;
        if (curTime >= maxDuration)
            Recycle();
    } else
        WalkingEnemy::StateLogic(state, dt);
}

void BombEnemy::leap(float dt) {
    const float step = min(dt, animationTime - curTime), up = step * startSpeed + 0.5f * gravity * step * step;
    startSpeed += step * gravity;
    height += up;
    node().move(Vec3{0, up, 0} + node().ahead() * (runSpeed * dt));
    curTime += dt;
    if (curTime < animationTime)
        return;
    node().move({0, -height, 0});
    height = 0;
    runType = COMES;
    SetState(STATE_RUN);
}

void BombEnemy::OnHurt(bool) { takeLastHit(KIND); }

bool BombEnemy::OnDead() {
    if (isEnemyDead || !isEnemyVisible)
        return false;
    isEnemyDead = true;
    normalAttack->setActive(false);
    if (curState == STATE_ACTION)
        endAction();
    face(towardsHero());
    SetState(STATE_HURT);
    GameConfig::CreateEnemyCoins(*this);
    return true;
}

void BombEnemy::describe(Description<BombEnemy>& d) { FIELDS(d, bombEffect, gravity); }
