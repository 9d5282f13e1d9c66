#include "game/enemies/forest/SmallEnemy.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/TargetArea.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

static constexpr int HURTS_DOUBLE = 6;  // from this enemy level on

Point SmallEnemy::RandomPosition() const {
    const TargetArea area;
    return {area.randomPoint().x, node().worldPosition().y, area.centre.z + (area.half.z + stopsAt) * Hero::self->GetForwardDirection().z};
}

void SmallEnemy::OnStart(bool isAction) {
    end = RandomPosition();
    node().lookAt(end);
    const int level = EnemyRunState::self->enemyLevel;
    power = level < HURTS_DOUBLE ? 1 : 2;
    curHp = maxHp;
    GameConfig::gameInterface->ResetBlood(*blood, maxHp, level);
    phase = Phase::Rising;
    ani->restart(isAction && !actionName.empty() ? actionName : runName);
}

void SmallEnemy::disabled() {
    phase = Phase::Hidden;
    normalAttack->setActive(false);
}

void SmallEnemy::fixedStep(float dt) {
    const bool paused = Hero::self->CheckGamePauseWithoutPlayerDead();
    ani->setSpeed(paused ? 0 : 1);
    if (paused)
        return;
    switch (phase) {
    case Phase::Rising:
    case Phase::Running: run(dt); break;
    case Phase::Striking: strike(dt); break;
    case Phase::Pausing:
        if ((curTime += dt) >= delay)
            startStrike();
        break;
    case Phase::Dead: node().setActive(ani->isPlaying()); break;
    case Phase::Hidden: break;
    }
}

// A blow halts it for as long as it staggers.
void SmallEnemy::run(float dt) {
    if (!ani->isPlaying())
        ani->play(runName);
    if (!ani->isPlaying(runName))
        return;
    phase = Phase::Running;
    normalAttack->setActive(true);
    if (length(end - node().worldPosition()) > runSpeed * dt)
        return node().move(node().ahead() * (runSpeed * dt));
    node().moveToWorld(end);
    node().setWorldTurn(Turn::towards(-Hero::self->GetForwardDirection()));
    startStrike();
}

void SmallEnemy::startStrike() {
    phase = Phase::Striking;
    curTime = 0;
    hasAttacked = false;
    ani->restart(attackName);
}

void SmallEnemy::strike(float dt) {
    const float length = ani->length(attackName);
    curTime += dt;
    if (curTime >= length * float(keyFrame) / float(totalFrame) && !std::exchange(hasAttacked, true))
        AttackPlayer();
    if (curTime < length)
        return;
    phase = Phase::Pausing;
    curTime = 0;
}

void SmallEnemy::AttackPlayer() {
    Hero& hero = *Hero::self;
    if (hero.attribute->CurHp() < 1 || hero.superSkillStatus > 0)
        return;
    hero.attribute->AddLostEnemy(1);
    hero.wound(power);
}

void SmallEnemy::OnSwipe(bool isLeft, Point place) {
    Hero::self->attack();
    OnHurt(isLeft, place);
}

void SmallEnemy::OnHurt(bool isLeft, Point hitPoint) {
    if (curHp < 1)
        return;
    const int damage = GameConfig::GetHitDamage();
    Hero::self->modelControl->HitSound();
    GameConfig::CreateBloodEffect(hitPoint);
    GameConfig::ShowLostLifeUI(hitPoint, damage);
    if ((curHp -= damage) < 1)
        return PlayDeadAsSuperSkill();
    ani->restart(isLeft ? leftHurtName : rightHurtName);
    GameConfig::gameInterface->UpdateBlood(*blood, damage);
}

void SmallEnemy::PlayDeadAsSuperSkill() {
    if (phase == Phase::Dead || phase == Phase::Hidden)
        return;
    phase = Phase::Dead;
    curHp = 0;
    GameConfig::gameInterface->SetBloodValue(*blood, 0);
    normalAttack->setActive(false);
    ani->restart(Random::current().chance(0.5f) ? dead1Name : dead2Name);
}

void SmallEnemy::describe(Description<SmallEnemy>& d) {
    FIELDS(d, runName, actionName, attackName, leftHurtName, rightHurtName, dead1Name, dead2Name, runSpeed, delay, stopsAt, keyFrame, totalFrame,
           maxHp, ani, normalAttack, blood);
}
