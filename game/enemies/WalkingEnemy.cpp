#include "game/enemies/WalkingEnemy.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"

static constexpr Vec3 LEFTWARDS{-1, 0, 0}, RIGHTWARDS{1, 0, 0};
static constexpr float SWEEP_TURN = 70;  // a side sweep turns this far from the middle of the road

// It may have been recycled in the middle of its last entrance.
void WalkingEnemy::EnemyReset() {
    if (actionEffect)
        actionEffect->setActive(false);
}
void WalkingEnemy::standOpenly() {
    if (actionType != 0)
        return;
    model->setActive(true);
    playAction();
}
void WalkingEnemy::InitState(int state, int) {
    if (state == STATE_ACTION)
        StartAction();
    else if (state == STATE_RUN)
        startRunning();
}
void WalkingEnemy::StateLogic(int state, float dt) {
    if (state == STATE_ACTION)
        ActionLogic(dt);
    else if (state == STATE_RUN)
        run(dt * runSpeed);
}

// --- Its entrance ---

void WalkingEnemy::playAction() {
    if (std::size_t(actionType) < actionName.size())
        PlayAnimation(actionName[std::size_t(actionType)], true);
}

void WalkingEnemy::StartAction() {
    switch (entry()) {
    case Entry::Appear:
        isModelInvisibleLocked = true;
        model->setActive(false);
        if (actionEffect)
            actionEffect->setActive(true);
        GameConfig::PlayParticle(actionEffect);
        break;
    case Entry::Left:
        head(LEFTWARDS);
        playAction();
        break;
    case Entry::Right:
        head(RIGHTWARDS);
        playAction();
        break;
    default: playAction();
    }
}

void WalkingEnemy::endAction() {
    isModelInvisibleLocked = false;
    if (actionEffect)
        actionEffect->setActive(false);
    model->setActive(true);
}

void WalkingEnemy::ActionLogic(float dt) {
    const Entry how = entry();
    if (how == Entry::Appear) {
        curTime += dt;
        if (curTime < actionEffectTime)
            return;
        endAction();
        return SetState(STATE_RUN);
    }
    if (ahead() < moveDistance)
        return SetState(STATE_RUN);
    if ((how == Entry::Left || how == Entry::Right) && sweep(dt * actionSpeed, how == Entry::Left))
        actionType += how == Entry::Left ? 1 : -1;
}

// --- Running ---

void WalkingEnemy::startRunning() {
    openNormalAttack = !standsOnWaveLevel();
    switch (runType) {
    case MEETS: SetColliderPoint(*playerTrans, 0, -1); break;
    case SWEEPS_LEFT: head(LEFTWARDS); break;
    case SWEEPS_RIGHT: head(RIGHTWARDS); break;
    case COMES: head(towardsHero()); break;
    case FLEES: head(-towardsHero()); break;
    default: break;
    }
    if (CheckRunStand() && entry() == Entry::Stand)
        PlayAnimation(actionName[std::size_t(actionType)]);  // it goes on standing there
    else
        playRun();
}

void WalkingEnemy::run(float distance) {
    if (sweeps()) {
        const bool left = runType == SWEEPS_LEFT;
        if (sweep(distance, left))
            runType = left ? SWEEPS_RIGHT : SWEEPS_LEFT;
    } else if (!CheckRunStand())
        advance(distance);
}

bool WalkingEnemy::sweep(float distance, bool left) {
    advance(distance);
    offset_x += left ? distance : -distance;
    if (left ? offset_x < SWEEP_TURN : offset_x > -SWEEP_TURN)
        return false;
    head(-m_forwardDirection);
    return true;
}

void WalkingEnemy::describe(Description<WalkingEnemy>& d) { FIELDS(d, actionName, actionEffect, actionEffectTime); }
