#include "game/run/FightReturn.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/run/GameConfig.h"
#include "game/run/GameControl.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAccelerate.h"
#include <cmath>
#include <limits>

void FightReturn::frameStep(float dt) {
    Player& h = hero();
    if (!h.returnsToFight || h.CheckGamePause())
        return;
    if (h.playerAccelerate->CheckEffect()) {  // it sets the same factor
        h.returnsToFight = false;
        return;
    }
    float& factor = h.speedMultiple;
    const float slower = factor - 1, way = room(), braking = slower / acceleration * h.GetMoveSpeed() * (h.playTime + slower / 2);
    const bool near = way <= braking || !std::isfinite(way) || level().IsCompleted();  // a forest boss has no others beside him
    factor = clamp(factor + (near ? -acceleration : acceleration) * dt, 1.0f, hurry);
    h.returnsToFight = !near || factor > 1;
}

float FightReturn::room() {
    const Point here = Hero::self->node().worldPosition();
    float least = std::numeric_limits<float>::infinity();
    for (const Node& node : GameControl::self->enemys->children())
        if (const Ref<EnemyBase> enemy = node.component<EnemyBase>(); enemy && !enemy->CheckEnemyDead() && enemy->isWorthABlow())
            least = min(least, GameConfig::GetEnemyDistance(here, node.worldPosition()) - enemy->comesFrom());
    return least;
}

void FightReturn::describe(Description<FightReturn>& d) { FIELDS(d, hurry, acceleration); }
