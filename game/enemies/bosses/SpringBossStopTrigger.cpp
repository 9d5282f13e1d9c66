#include "game/enemies/bosses/SpringBossStopTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/bosses/SpringBoss.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include <utility>

void SpringBossStopTrigger::volumeEntered(Volume&) {
    if (level().IsCompleted() || !hero().springBoss || !std::exchange(isFirstGame, false))
        return;
    hero().stopToFight();
    smoothfollow::self->holdAt(*view);
    SpringBoss& boss = *hero().springBoss->node().component<SpringBoss>();
    boss.node().setWorldPosition(bossTarget->worldPosition());
    boss.node().setWorldTurn(bossTarget->worldTurn());
    boss.node().setActive(true);
    boss.Initalization(enemyGroup);
}

void SpringBossStopTrigger::disabled() {
    if (!isFirstGame && Player::self && hero().springBoss)
        hero().springBoss->node().setActive(false);
}

void SpringBossStopTrigger::describe(Description<SpringBossStopTrigger>& d) { FIELDS(d, bossTarget, enemyGroup, view); }
