#include "game/enemies/EnemyCommon.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/EnemyBase.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/skills/SkillManager.h"

static constexpr int ENTERS = 1;  // the entrance's state in every kind

void EnemyCommon::Invisible(Node& enemy) { ObjectPool::self->addObject(enemy); }

Point EnemyCommon::GetPlayerPosition() {
    const Player& hero = *Player::self;
    const bool bus = RunLevel::self->hasBus() && hero.schoolBus;
    return (bus ? hero.schoolBus->node() : hero.node()).worldPosition();
}

EnemyPause EnemyCommon::CheckEnemyPause() {
    const Ref<Player> hero = Player::self;
    if (!hero || hero->superSkillStatus == 1 || hero->CheckGamePauseWithoutPlayerDead())
        return EnemyPause::Freeze;
    const bool heroFell = hero->CheckGamePause() && RunLevel::self->hasBus();
    return heroFell || hero->skillManager->waitPlaySkill ? EnemyPause::Hold : EnemyPause::Act;
}

void EnemyCommon::SetEnemyTransform(Node& enemy, Node& place) {
    enemy.setParent(*GameControl::self->enemys);
    enemy.setWorldPosition(place.worldPosition());
    enemy.setWorldTurn(place.worldTurn());
    enemy.setLocalScale(place.localScale());
}

void EnemyCommon::AttackPlayer(int lostBlood) {
    Player& hero = *Player::self;
    if (RunLevel::self->IsProtectedLevel()) {
        hero.OnBusHurt(lostBlood, true);
        return;
    }
    if (hero.wound(lostBlood))
        GameConfig::gameInterface->UpdateComboCount(0);
}

bool EnemyCommon::CheckNormalAttackVisible(EnemyBase& enemy) {
    const std::string& name = enemy.node().name;
    if (enemy.CheckCurrentState(ENTERS) && (name == Constants::CROW || name == Constants::BOMB_CARRIER))
        return false;
    const Player& hero = *Player::self;
    const float reach = hero.attackDistance, ahead = enemy.ahead();
    const float before = dot(hero.GetForwardDirection(), enemy.node().worldPosition() - GetPlayerPosition());
    return reach >= 0 ? ahead <= reach && before >= 0 : ahead >= reach && before <= 0;
}

void EnemyCommon::describe(Description<EnemyCommon>& d) { d.plain(); }
