#include "game/enemies/forest/EnterBossTrigger.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/basics/LevelAttribute.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/ForestBoss.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/cameras/smoothfollow.h"
#include <algorithm>
#include <utility>

static constexpr float GROWN[] = {1.07f, 1.25f};  // times the attack that the level expects: the first is one more level of the hero

// A forest boss counts blows, however hard they are. So that growth is worth something against him, too, he has fewer hit points
// for a stronger hero.
int EnterBossTrigger::heroGrowth() {
    const LevelAttribute* const level = RunLevel::self->GetLevelAttribute();
    const int expected = level ? intOf(level->other) : 0, attack = GameConfig::gameInterface->GetRoleCurrentAttack(-1);
    return expected > 0 ? int(std::ranges::count_if(GROWN, [&](float times) { return float(attack) >= times * float(expected); })) : 0;
}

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
    EnemyRunState::self->stoneBossLevelIndex = bossId + heroGrowth();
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
