/*
 * Sets the rival up with the enemy values of ArenaDataManager, takes his losses and scales him on
 * his way to the target. SetModelControl() has to run before he is hurt or steps, because the
 * model, the blood plane and the depth come from there. The running and striking itself is left to
 * BattleRoleBase.
 */
#include "game/battle/arena/BattleEnemy.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/basics/enemyBloodPlane.h"
#include "game/battle/rules/ArenaDataManager.h"
#include "game/runner/figure/ModelControl.h"
#include <cmath>

void BattleEnemy::SetModelControl(Node& roleTrans, HeroId hero, std::string_view data, Ref<Node> pet) {
    BattleRoleBase::SetModelControl(roleTrans, hero, data, pet);
    const ArenaDataManager& arena = *ArenaDataManager::instance;
    node().setLocalScale(fOriginScale);
    // Measured while he still stands at home, as the whole depth against which frameStep()
    // compares what is left.
    fDiff = depthLeft();
    modelControl->SetWeaponId(arena.GetEnemyVO().nWeaponID);
    modelControl->Initalization(false);
    modelControl->PlayStand();
    blood = node().componentBelow<enemyBloodPlane>();
    blood->Reset(float(arena.GetArenaData(true, EArenaData::ARENA_类型_初始血量)), 1);
    attack = arena.GetArenaData(true, EArenaData::ARENA_类型_战斗力);
    rate = arena.GetArenaData(true, EArenaData::ARENA_类型_暴击概率);
}

float BattleEnemy::depthLeft() const { return std::abs((moveTarget->worldPosition() - node().worldPosition()).z); }

bool BattleEnemy::OnSelfHurt(int lostBlood, bool critical) {
    // A dead rival still answers true, but loses nothing more and sends no second event.
    if (blood->curValue <= 0)
        return true;
    const bool isDead = blood->lose(lostBlood);
    if (isDead)
        modelControl->EnableRagdoll(true);
    GameEventDispatcher::dispatcherEvent(ArenaBloodEvent(EArenaData::ARENA_阵营_敌方, lostBlood, critical, ArenaBloodEvent::ENEMY));
    return isDead;
}

void BattleEnemy::UpdateRateInfo() { isCrit = Random::current().happens(rate); }

void BattleEnemy::frameStep(float dt) {
    // The share is 1 at home and 0 at the target, so halfway he has the mean of both scales. The
    // test of fDiff avoids a division by zero. While he strikes, neither branch applies and he
    // keeps the last scale of the run.
    if (isRunning() && fDiff > 0)
        node().setLocalScale(mix(fTargetScale, fOriginScale, depthLeft() / fDiff));
    else if (playSkill || !CheckAttackState())
        node().setLocalScale(fOriginScale);
    BattleRoleBase::frameStep(dt);
}

void BattleEnemy::describe(Description<BattleEnemy>& d) { d.plain(); }
