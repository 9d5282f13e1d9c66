/*
 * Flies a killed enemy through a small state machine: up, then down, then dead, with a blow on the
 * way leading to the hurt state and from there to the fall. SetState starts the clip of a state,
 * whose playing time sets how long the state lasts, and Logic moves the enemy and changes state
 * when that time is up. The death is reported to the manager at the end of the fall.
 */
#include "game/enemies/spawned/EnemyFlyNormal.h"
#include "engine/draw/ClipPlayer.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/runner/Hero.h"

void EnemyFlyNormal::OnStart() {
    initPosition = manager.enemy->node().worldPosition();
    curflyHurtTime = height = 0;
    SetState(STATE_UP);
}

void EnemyFlyNormal::begin(const std::string& clip) {
    manager.PlayAnimation(clip);
    const Ref<ClipState> state = manager.enemy->animation->state(clip);
    time = 0;
    // With no such clip, or a speed of zero, the time is 0 and the next Logic step moves on to the
    // following state.
    totalTime = state && state->speed > 0 ? state->length() / state->speed : 0;
}

void EnemyFlyNormal::SetState(State state) {
    curState = state;
    if (state == STATE_NONE)
        return;
    Enemy& enemy = *manager.enemy;
    switch (state) {
    case STATE_UP:
        begin(enemy.flyUpName);
        enemy.showBlood(false);
        for (const Ref<Node>& part : {enemy.warnEffect, enemy.normalAttack})
            if (part)
                part->setActive(false);
        break;
    case STATE_STAY:
        canAttack = true;
        begin(enemy.flyStayName);
        totalTime += enemy.startStayTime;
        break;
    case STATE_HURT:
        manager.StopAnimation();
        begin(enemy.flyHurtName);
        break;
    case STATE_FALL: begin(enemy.fallName); break;
    default: canAttack = false; manager.PlayDead(false, true);
    }
}

bool EnemyFlyNormal::Logic(float dt) {
    if (curState == STATE_NONE || curState == STATE_DEAD)
        return false;
    Enemy& enemy = *manager.enemy;
    time = min(time + dt, totalTime);
    // Rise and fall are the two halves of one arc, so the fall starts at totalTime, the top. With
    // flyHeight 30 and a clip of 0.5 s, heightAt gives 0 at 0, 30 at 0.5 and 0 again at 1.
    if (totalTime > 0 && (curState == STATE_UP || curState == STATE_FALL))
        height = heightAt(curState == STATE_UP ? time : totalTime + time, enemy.flyHeight, totalTime);
    // curSpeed is already a distance for this step, so unlike backSpeed it is not multiplied by
    // dt.
    if (const float heroStep = Hero::self->curSpeed; heroStep > 0)
        initPosition = initPosition + enemy.node().ahead() * -(enemy.backSpeed * dt + heroStep);
    enemy.node().moveToWorld(initPosition + enemy.node().up() * height);
    // The hurt time adds up over the whole flight and is cleared in OnStart, so repeated blows
    // can't hold the enemy up beyond flyStayTime.
    if (curState == STATE_HURT && (curflyHurtTime += dt) >= enemy.flyStayTime) {
        canAttack = false;
        SetState(STATE_FALL);
    } else if (time >= totalTime)
        SetState(curState == STATE_FALL ? STATE_DEAD : STATE_FALL);
    return true;
}
