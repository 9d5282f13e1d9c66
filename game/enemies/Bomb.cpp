/*
 * Runs a bomb through its fall, its rest on the road and its explosion. Coming within
 * activeDistance makes it appear; STATE_ACTION then lifts it and lets it fall, and a blow or
 * OnDead leads to STATE_EFFECT, which recycles it after the explosion. `height` is the lift
 * already applied to the node, so change it through setHeight alone once the fall has begun.
 */
#include "game/enemies/Bomb.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/skills/SkillManager.h"

void Bomb::EnemyReset() {
    playerTrans = &Hero::self->node();
    bombEffect->setActive(false);
    if (mark)
        mark->setActive(false);
    // The node's present place thus counts as road level, and the fall is measured from there.
    deadTime = height = 0;
}

bool Bomb::CheckEnemyVisible() {
    if (length(node().worldPosition() - playerTrans->worldPosition()) > activeDistance)
        return false;
    appear();
    return true;
}
bool Bomb::CheckRecyleEnemy() { return GameConfig::IsMissPlayer(node().worldPosition()); }

void Bomb::InitState(int state, int) {
    if (state == STATE_ACTION) {
        openNormalAttack = true;
        startSpeed = 0;
        // From h = g * t * t / 2, so it lands just at totalTime: 80 in 0.8 seconds gives 250.
        gravity = 2 * fallHeight / (totalTime * totalTime);
        setHeight(fallHeight);
        PlayAnimation(fallName, true);
    } else if (state == STATE_EFFECT) {
        AudioManager::PlayOnce(deadSound);
        deadTime = explode(bombEffect);
    }
    if (mark)
        mark->setActive(state == STATE_ACTION);
}

// fall advances curTime itself, hence the return; counting here too would run the clock double.
void Bomb::StateLogic(int state, float dt) {
    if (state == STATE_ACTION && curTime < totalTime)
        return fall(dt);
    curTime += dt;
    if (state == STATE_EFFECT && curTime >= deadTime)
        Recycle();
}

// The volumes fall with it; its mark stays on the road.
void Bomb::setHeight(float above) {
    // Moves by the difference, so repeated calls don't add up. At height 80 the mark sits at -80,
    // on the road.
    node().move({0, above - height, 0});
    height = above;
    if (mark)
        mark->setLocalPosition({0, -height, 0});
}

void Bomb::fall(float dt) {
    // Cut to the time left, so a long frame can't carry it below the road. Two steps of 0.4 drop
    // 20 and 60, together the full 80.
    const float step = min(dt, totalTime - curTime);
    const float drop = step * startSpeed + 0.5f * gravity * step * step;
    startSpeed += step * gravity;
    curTime += dt;
    const bool lies = curTime >= totalTime;
    // Exactly 0 on landing, so no rounding error stays in the node's position.
    setHeight(lies ? 0 : height - drop);
    if (lies)
        PlayAnimation(runName, true);
    if (lies && mark)
        mark->setActive(false);
}

void Bomb::OnHurt(bool) {
    if (isEnemyDead)
        return;
    // During a skill he isn't hurt, but the bomb still blows up.
    if (!Hero::self->skillManager->IsPlayingSkill())
        AttackPlayer();
    OnDead();
}
bool Bomb::OnDead() {
    if (isEnemyDead)
        return false;
    // Set before the state changes, so a second blow neither hurts him nor restarts the explosion.
    isEnemyDead = true;
    normalAttack->setActive(false);
    SetState(STATE_EFFECT);
    return true;
}

void Bomb::describe(Description<Bomb>& d) { FIELDS(d, totalTime, fallHeight, fallName, bombEffect, mark); }
