#pragma once
#include "game/basics/Constants.h"
#include "game/enemies/EnemyBase.h"
#include "game/enemies/EnemyControl.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// The plain run with an enemy on it.
struct EnemyFixture : RunFixture {
    static constexpr int HITPOINTS = 25;  // two blows, or three

    EnemyFixture() { ObjectPool::self->isCrowTutoral = false; }

    // So far ahead of the hero, facing him; "<way action='1' run='0'/>" says how it comes.
    EnemyBase& place(const std::string& type, int action, int run, float ahead, float x = 0) {
        const std::string way = type == "bomb" ? "" : "<way action='" + std::to_string(action) + "' run='" + std::to_string(run) + "'/>";
        Node& group =
            make("<node name='group'><node name='slot'><EnemyControl><enemy type='" + type + "'>" + way + "</enemy></EnemyControl></node></node>");
        group.setWorldPosition({0, 0, at().z + ahead});
        group.setLocalDegrees({0, 180, 0});
        const Ref<EnemyControl> slot = group.componentBelow<EnemyControl>();
        slot->node().setLocalPosition({-x, 0, 0});
        slot->spawn({.name = "piece", .enemyLevel = 1});
        REQUIRE(slot->enemy);
        if (slot->enemy->blood)
            GameConfig::gameInterface->ResetBlood(*slot->enemy->blood, HITPOINTS, 1);
        return *slot->enemy;
    }
    float distance(const EnemyBase& enemy) const { return float(enemy.node().worldPosition().z - at().z); }
    int kills() const { return hero.attribute->allKills(); }
    // Strikes whenever it can be struck; true: it died of that.
    bool strikeDown(EnemyBase& enemy, float seconds = 10) {
        return until(
            [&] {
                if (!enemy.CheckEnemyDead() && enemy.normalAttack->active())
                    enemy.OnSwipe(true, enemy.node().worldPosition());
                return enemy.CheckEnemyDead();
            },
            seconds);
    }
};
