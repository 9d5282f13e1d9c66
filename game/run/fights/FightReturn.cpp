#include "game/run/fights/FightReturn.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/run/LevelManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include <limits>

static constexpr float LEAST_GAP = 190;  // about three seconds at his usual speed
static constexpr float GAP_PER_FACTOR = 100;

void FightReturn::frameStep(float dt) {
    Player& h = hero();
    left = min(left, h.returnsToFight);  // none after a new start
    if (h.returnsToFight == 0 || h.superSkillStatus > 0 || h.CheckGamePause())
        return;
    if (h.playerAccelerate->CheckEffect())  // it sets the same factor
        return end();
    const Gap gap = nextGap();
    if (h.speedMultiple == 1)
        top = topFactor(gap);
    const bool slows = !gap.enemy || gap.room <= brakingDistance();
    h.speedMultiple = clamp(h.speedMultiple + (slows ? -acceleration : acceleration) * dt, 1.0f, top);
    if (h.speedMultiple == 1)
        count(gap);
}

FightReturn::Gap FightReturn::nextGap() const {
    Gap next{{}, std::numeric_limits<float>::infinity()};
    if (level().IsCompleted())  // a forest boss has no others beside him
        return next;
    const Point here = Hero::self->node().worldPosition();
    for (const Node& node : GameControl::self->enemys->children()) {
        const Ref<EnemyBase> enemy = node.component<EnemyBase>();
        if (!enemy || enemy->CheckEnemyDead() || !enemy->isWorthABlow() || enemy->comesFrom() < 0)
            continue;
        if (const float room = GameConfig::GetEnemyDistance(here, node.worldPosition()) - enemy->comesFrom(); room < next.room)
            next = {enemy, room};
    }
    return next;
}

float FightReturn::topFactor(const Gap& gap) const {
    if (!gap.enemy)
        return 1;
    if (left != hero().returnsToFight)  // he has just come back, and nobody is near
        return hurry;
    return gap.room < LEAST_GAP ? 1 : min(1 + gap.room / GAP_PER_FACTOR, hurry);
}

float FightReturn::brakingDistance() const {
    const Player& h = hero();
    const float faster = h.speedMultiple - 1;
    return faster / acceleration * h.GetMoveSpeed() * (h.playTime + faster / 2);
}

void FightReturn::count(const Gap& gap) {
    if (!gap.enemy)
        end();
    else if (!reached || reached->CheckEnemyDead() || GameConfig::IsMissPlayer(reached->node().worldPosition())) {
        reached = gap.enemy;
        left = --hero().returnsToFight;
    }
}

void FightReturn::end() { left = hero().returnsToFight = 0; }

void FightReturn::describe(Description<FightReturn>& d) { FIELDS(d, hurry, acceleration); }
