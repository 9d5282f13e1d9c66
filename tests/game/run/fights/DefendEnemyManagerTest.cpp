#include "game/run/fights/DefendEnemyManager.h"
#include "engine/base/Random.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/run/LevelManager.h"
#include "game/run/road/MapManager.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/WaveDefend.h"
#include "tests/game/enemies/EnemyFixture.h"

namespace {
struct DefendFixture : EnemyFixture {
    DefendEnemyManager& stop() {
        std::string places;
        for (const char* x : {"-12", "0", "12"})
            places +=
                std::string("<node at='") + x + " 0 0'><EnemyControl><enemy type='crow'><way action='0' run='0'/></enemy></EnemyControl></node>";
        Node& made = make("<node><DefendEnemyManager interval='0.5' group='places'/><node name='places' turn='0 180 0'>" + places + "</node></node>");
        made.setWorldPosition({0, 0, at().z + 300});
        MapManager::self->isEnemyCanCreate = true;
        hero.stopToFight();
        return *made.component<DefendEnemyManager>();
    }
    std::vector<EnemyBase*> alive() {
        std::vector<EnemyBase*> found;
        GameControl::self->enemys->eachBelow<EnemyBase>(
            [&](EnemyBase& enemy) {
                if (!enemy.CheckEnemyDead())
                    found.push_back(&enemy);
            },
            false);
        return found;
    }
};
}  // namespace

TEST_CASE_FIXTURE(DefendFixture, "a wave brings all its enemies, never too many at once, and then the hero walks on") {
    DefendEnemyManager& enemies = stop();
    hero.waveDefend = hero.node().add<WaveDefend>();
    GameDataManager::setVal(G_DataType::Task_Total, 2);
    for (int wave = 1; wave <= 2; ++wave) {
        hero.stopToFight();
        hero.waveDefend->Reset();
        enemies.OnStart(3, -1, 8);
        step(2);
        CHECK(alive().size() == 1);  // the first comes at once
        std::size_t killed = 0, most = 0;
        CHECK(until(
            [&] {
                const std::vector<EnemyBase*> now = alive();
                most = std::max(most, now.size());
                if (now.size() == 3 || killed + now.size() == 8)
                    for (EnemyBase* enemy : now)
                        killed += enemy->OnDead();
                return hero.attribute->WaveDefendCount == wave;
            },
            60));
        CHECK(most == 3);
        CHECK(killed == 8);
        CHECK(hero.stopRunInBossLevel == (wave == 2));  // after the last one he stays
        CHECK(hero.waveDefend->CheckPlayerMove() == (wave == 1));
    }
}

TEST_CASE("stone men come at drawn numbers, the last range for ever") {
    Random random(7);
    StoneDefendInfo info;
    info.enemyRange = {{2, 4}, {5, 6}};
    info.Reset();
    std::vector<int> gaps;
    for (int enemy = 1, last = 0; gaps.size() < 5; ++enemy)
        if (info.CheckStoneEnemy()) {
            gaps.push_back(enemy - last);
            last = enemy;
        }
    for (std::size_t i = 0; i < gaps.size(); ++i) {
        CAPTURE(i);
        CHECK(gaps[i] >= (i < 2 ? 2 : 5));
        CHECK(gaps[i] <= (i < 2 ? 3 : 5));
    }
    info.timeInterval = {{3, 2}, {6, 1}};
    CHECK(info.intervalAfter(3) == 2);
    CHECK(info.intervalAfter(4) == 1);
    CHECK(info.intervalAfter(9) == 1);
}
