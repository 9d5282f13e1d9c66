#include "game/runner/EndlessPace.h"
#include "game/core/Ids.h"
#include "game/run/LevelManager.h"
#include "game/run/road/RoadManager.h"
#include "tests/game/enemies/EnemyFixture.h"

TEST_CASE_FIXTURE(EnemyFixture, "an ambush slows him down only as long as one of its enemies is left") {
    LevelManager::self->levelId = ENDLESS;
    hero.node().component<EndlessPace>()->fight = 90;
    const float own = hero.m_moveSpeed;
    EnemyBase &first = place("bomber", 2, 0, 400), &last = place("bomber", 2, 0, 500);
    hero.ChangeTouchMode(true);
    REQUIRE(until([&] { return hero.m_moveSpeed < own - 50; }, 2));
    const float slow = hero.m_moveSpeed;
    REQUIRE(strikeDown(first));
    step(10);
    CHECK(hero.m_moveSpeed <= slow);
    REQUIRE(strikeDown(last));
    CHECK(until([&] { return hero.m_moveSpeed == own; }, 2));
    CHECK(hero.isEnemyRoadTouchMode);  // he doesn't wait for the end of their road
}

// Those from the sides once aimed at the speed he had before it, and passed beside him.
TEST_CASE_FIXTURE(EnemyFixture, "whoever lies in an ambush meets a hero who does nothing") {
    LevelManager::self->levelId = ENDLESS;
    hero.node().component<EndlessPace>()->fight = 90;
    hero.m_moveSpeed = 250;
    for (const char* type : {"plane", "bomber"})
        for (const float side : {-29.0f, 29.0f}) {
            CAPTURE(type);
            CAPTURE(side);
            hero.attribute->SetCurHp(3);
            EnemyBase& enemy = place(type, type == std::string("plane") ? 0 : 2, 0, 700, side);
            hero.ChangeTouchMode(true);
            CHECK(until([&] { return hero.attribute->CurHp() < 3; }, 12));
            REQUIRE(until([&] { return enemy.CheckEnemyRecyle(); }, 10));
            hero.ChangeTouchMode(false);
            step(150);  // until he is fast again, and can be hurt
        }
}

// RoadsTest shows that the roads can be passed at the speed of the last land.
TEST_CASE_FIXTURE(EnemyFixture, "each of the first lands makes him as much faster as the one before") {
    LevelManager::self->levelId = ENDLESS;
    const EndlessPace& pace = *hero.node().component<EndlessPace>();
    const float first = hero.m_moveSpeed;
    for (int land = 1; land <= pace.most + 1; ++land) {
        CAPTURE(land);
        RoadManager::self->placesPassed = land;
        step(50);
        CHECK(hero.m_moveSpeed == doctest::Approx(first + pace.faster * float(std::min(land, pace.most))));
    }
}
