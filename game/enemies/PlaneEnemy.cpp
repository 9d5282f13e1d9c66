#include "game/enemies/PlaneEnemy.h"
#include "engine/scene/Description.h"

static constexpr int KIND = 3;

void PlaneEnemy::EnemyReset() {
    FlyingEnemy::EnemyReset();
    bombEffect->setActive(false);
}

void PlaneEnemy::InitState(int state, int animationId) {
    if (state == STATE_BOMB)
        maxDuration = explode(bombEffect);
    else if (state == STATE_RUN) {
        openNormalAttack = !standsOnWaveLevel();
        if (runType == MEETS)
            SetColliderPoint(*playerTrans, 0, -1);
        else if (runType == COMES || runType == FLEES)
            head(runType == COMES ? towardsHero() : -towardsHero());
        PlayAnimation(runName);
    } else
        FlyingEnemy::InitState(state, animationId);
}
void PlaneEnemy::StateLogic(int state, float dt) {
    if (state != STATE_BOMB)
        return FlyingEnemy::StateLogic(state, dt);
    curTime += dt;
    if (curTime >= maxDuration)
        Recycle();
}

void PlaneEnemy::OnHurt(bool) { takeLastHit(KIND); }
bool PlaneEnemy::OnDead() {
    if (isEnemyDead || !isEnemyVisible)
        return false;
    isEnemyDead = true;
    normalAttack->setActive(false);
    die();
    SetState(STATE_BOMB);
    return true;
}

void PlaneEnemy::describe(Description<PlaneEnemy>& d) { FIELDS(d, bombEffect); }
