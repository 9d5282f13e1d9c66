#include "game/core/Ids.h"
#include "game/run/LevelManager.h"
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
