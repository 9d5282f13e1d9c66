#include "game/enemies/bosses/BossStone.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/runner/Hero.h"
#include <utility>

void BossStone::Initalization(float shift) {
    relive->setActive(true);
    deadEffect->setActive(false);
    normalAttack->setActive(false);
    isDead = false;
    curTime = 0;
    const Vec3 way = Hero::self->node().worldPosition() - node().worldPosition();
    sideways = Parabola(shift, way.x, totalTime);
    upwards = Parabola(Random::current().range(height.min, height.max), way.y, totalTime);
    levelSpeed = dot(Hero::self->GetForwardDirection(), way) / totalTime;
    AudioManager::PlayEffect(AudioManager::StoneFlies);
}

void BossStone::Logic(float dt) {
    if (isDead)
        curTime += dt;
    if (isDead || curTime >= totalTime)
        return;
    curTime = min(curTime + dt, totalTime);
    node().moveTo({sideways.at(curTime), upwards.at(curTime), levelSpeed * curTime});
    normalAttack->setActive(curTime >= slideTime);
}

void BossStone::OnSwipe(bool, Point) {
    if (isDead)
        return;
    Hero::self->attack();
    OnHurt();
}

void BossStone::OnHurt() {
    if (std::exchange(isDead, true))
        return;
    relive->setActive(false);
    normalAttack->setActive(false);
    ClipCues::show(deadEffect);
    curTime = 0;
    AudioManager::PlayEffect(AudioManager::StoneBreaks);
}

void BossStone::describe(Description<BossStone>& d) { FIELDS(d, relive, deadEffect, normalAttack, totalTime, deadTime, slideTime, height); }
