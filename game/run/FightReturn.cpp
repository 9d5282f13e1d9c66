#include "game/run/FightReturn.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/run/GameConfig.h"
#include "game/run/GameControl.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAccelerate.h"
#include <limits>

static constexpr float LEAST_GAP = 190;  // about three seconds at his usual speed
static constexpr float GAP_PER_FACTOR = 100;

void FightReturn::frameStep(float dt) {
    Player& h = hero();
    left = min(left, h.returnsToFight);  // none after a new start
    if (h.returnsToFight == 0 || h.superSkillStatus > 0 || h.CheckGamePause())
        return;
    if (h.playerAccelerate->CheckEffect()) {  // it sets the same factor
        left = h.returnsToFight = 0;
        return;
    }
    float& factor = h.speedMultiple;
    const auto [enemy, room] = next();
    const bool nobody = !enemy || level().IsCompleted();  // a forest boss has no others beside him
    const bool first = h.returnsToFight != left;          // he has just come back, and nobody is near
    if (factor == 1)
        top = nobody ? 1 : first ? hurry : room < LEAST_GAP ? 1 : min(1 + room / GAP_PER_FACTOR, hurry);
    const float slower = factor - 1, braking = slower / acceleration * h.GetMoveSpeed() * (h.playTime + slower / 2);
    factor = clamp(factor + (nobody || room <= braking ? -acceleration : acceleration) * dt, 1.0f, top);
    if (factor > 1)
        return;
    if (nobody)
        left = h.returnsToFight = 0;
    else if (!reached || reached->CheckEnemyDead() || GameConfig::IsMissPlayer(reached->node().worldPosition())) {
        reached = enemy;
        left = --h.returnsToFight;
    }
}

FightReturn::Next FightReturn::next() {
    const Point here = Hero::self->node().worldPosition();
    Next next{{}, std::numeric_limits<float>::infinity()};
    for (const Node& node : GameControl::self->enemys->children())
        if (const Ref<EnemyBase> enemy = node.component<EnemyBase>(); enemy && !enemy->CheckEnemyDead() && enemy->isWorthABlow())
            if (const float room = GameConfig::GetEnemyDistance(here, node.worldPosition()) - enemy->comesFrom(); room < next.room)
                next = {enemy, room};
    return next;
}

void FightReturn::describe(Description<FightReturn>& d) { FIELDS(d, hurry, acceleration); }
