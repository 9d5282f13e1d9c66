/*
 * Checks the hero's speed on the endless road, where an ambush slows him down and new lands make
 * him faster. Both tests set the endless level first and measure the speed he starts with, since
 * what they expect is counted from it.
 */
#include "game/run/EndlessPace.h"
#include "game/core/Ids.h"
#include "game/run/LevelManager.h"
#include "game/track/RoadManager.h"
#include "tests/game/enemies/EnemyFixture.h"

TEST_CASE_FIXTURE(EnemyFixture, "an ambush slows him down only as long as one of its enemies is left") {
    LevelManager::self->levelId = ENDLESS;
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

// RoadsTest shows that the roads can be passed at the speed of the last land.
TEST_CASE_FIXTURE(EnemyFixture, "each of the first lands makes him as much faster as the one before") {
    LevelManager::self->levelId = ENDLESS;
    const EndlessPace& pace = *hero.node().component<EndlessPace>();
    const float first = hero.m_moveSpeed;
    // Goes one land beyond the limit: if most were 3, land 4 would have to give the speed of land
    // 3. The count is set directly, which spares the test the way there.
    for (int land = 1; land <= pace.most + 1; ++land) {
        CAPTURE(land);
        RoadManager::self->placesPassed = land;
        step(50);
        CHECK(hero.m_moveSpeed == doctest::Approx(first + pace.faster * float(std::min(land, pace.most))));
    }
}
