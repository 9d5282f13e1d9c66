#include "game/enemies/forest/EnterBossTrigger.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/ForestBoss.h"
#include "game/run/LevelManager.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/track/ObjectPool.h"
#include <utility>

void EnterBossTrigger::volumeEntered(Volume&) {
    if (level().IsCompleted() || !std::exchange(isFirstGame, false))
        return;
    Node& comer = *ObjectPool::self->getObject(boss);
    comer.setParent(ObjectPool::self->node());
    comer.setWorldPosition(bossTarget->worldPosition());
    comer.setWorldTurn(bossTarget->worldTurn());
    for (const Ref<Node>& sign : bossOpen)
        sign->setActive(true);
    if (!isMove)
        smoothfollow::self->holdAt(*view);
    EnemyRunState::self->stoneBossLevelIndex = bossId;
    ForestBoss& fighter = *comer.component<ForestBoss>();
    fighter.isMove = isMove;
    fighter.enter();
}

void EnterBossTrigger::disabled() {
    for (const Ref<Node>& sign : bossOpen)
        if (sign)
            sign->setActive(false);
}

void EnterBossTrigger::describe(Description<EnterBossTrigger>& d) { FIELDS(d, boss, bossId, isMove, bossTarget, view, bossOpen); }
