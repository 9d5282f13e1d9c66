#pragma once
#include "game/core/GameDataManager.h"
#include "game/run/LevelManager.h"
#include "game/run/StartManager.h"
#include "game/runner/ObjectPool.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// The scene of all runs, with a level of the test's own, on a road without coins, obstacles or lessons.
//
//     TEST_CASE_FIXTURE(LevelFixture, "…") { begin("<type>2</type><target>100</target>"); REQUIRE(until(…)); … }
struct LevelFixture : RunFixture {
    LevelManager& level = *LevelManager::self;
    StartManager& opening = *StartManager::self;
    bool newcomer = false;  // who still has to learn the moves
    LevelFixture() : RunFixture("world/run") {
        layRoad("<map obstacleID='0'/>");
        REQUIRE(until([] { return ObjectPool::self->Getprogress() >= 1; }));
    }
    void layRoad(const std::string& pieces) { level.level = {&make("<node><MapRandom><scene>" + pieces + "</scene></MapRandom></node>")}; }

    // The opening begins; the level is number 1.
    void open(const std::string& row, const std::string& enemies = "") {
        tableText("gamelevel", "<ArrayOfGameLevelData><GameLevelData><id>1</id>" + row + "</GameLevelData></ArrayOfGameLevelData>");
        tableText("EnemyAttribute", "<ArrayOfEnemyAttributeData>" + enemies + "</ArrayOfEnemyAttributeData>");
        level.ReadGameLevel();
        level.ReadEnemyAttribute();
        GameDataManager::StartGame(100, 0, 0, 3);
        ObjectPool::self->isLevelTutoral &= newcomer;
        opening.StartAnimation();
    }
    // The hero runs.
    void begin(const std::string& row, const std::string& enemies = "") {
        open(row, enemies);
        REQUIRE(until([&] { return !opening.startAnimation; }));
    }
    int cell(G_DataType type) const { return GameDataManager::getVali(type); }
};
