#include "game/enemies/spawned/EnemyParticleDead.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/runner/GameConfig.h"

void EnemyParticleDead::SetEnemyDeadListener(::Callback<> whenOver, Enemy& dying) {
    listener = whenOver;
    enemy = &dying;
}

void EnemyParticleDead::SetAnimation(Ref<ClipPlayer> clips, Enemy& dying) {
    ani = clips;
    enemy = &dying;
}

void EnemyParticleDead::Reset() {
    curTime = 0;
    duration = GameConfig::particleTime(node());
    node().setActive(true);
    GameConfig::StopParticle(&node());
}

void EnemyParticleDead::burst() {
    if (ani)
        ani->node().setActive(false);
    enemy->showBlood(false);
    if (enemy->isKind(Enemy::BOMB))
        AudioManager::PlayOnce(bombSound);
    GameConfig::PlayParticle(&node());
}

void EnemyParticleDead::animationStep(float dt) {
    if (!enemy || (ani && ani->isPlaying()))
        return;
    if (curTime == 0)
        burst();
    if ((curTime += dt) < duration)
        return;
    if (listener)
        listener();
    GameConfig::StopParticle(&node());
    node().setActive(false);
    enemy->manager->Recycle();
}

void EnemyParticleDead::describe(Description<EnemyParticleDead>& d) { FIELDS(d, bombSound); }
