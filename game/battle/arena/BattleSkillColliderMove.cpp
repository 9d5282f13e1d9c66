/*
 * Carries part of a pooled object forward for a fixed time. created() notes the start and the
 * particles once, enabled() rewinds for each showing, and frameStep() moves the node until the
 * time is up.
 */
#include "game/battle/arena/BattleSkillColliderMove.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/battle/BattleObjectPool.h"

void BattleSkillColliderMove::created() {
    initPos = node().localPosition();
    particles = ParticleManager::GetParticleSystems(effect);
}

void BattleSkillColliderMove::enabled() {
    // The object is reused, so without this it would set out from where its last flight ended.
    node().setLocalPosition(initPos);
    ParticleManager::Play(particles, false);
    curTime = 0;
}

void BattleSkillColliderMove::frameStep(float dt) {
    node().setWorldPosition(node().worldPosition() + node().ahead() * (speed * dt));
    curTime += dt;
    if (curTime >= time)
        BattleObjectPool::self->addObject(*node().parent());
}

void BattleSkillColliderMove::describe(Description<BattleSkillColliderMove>& d) { FIELDS(d, speed, time, effect); }
