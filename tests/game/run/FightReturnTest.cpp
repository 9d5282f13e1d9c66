#include "tests/game/enemies/EnemyFixture.h"

TEST_CASE_FIXTURE(EnemyFixture, "after a revival he hurries to the next enemies, and meets them at his usual speed") {
    const EnemyBase& next = place("plane", 2, 0, 900);
    hero.returnsToFight = true;
    step(30);
    CHECK(hero.speedMultiple == 2);
    REQUIRE(until([&] { return !hero.returnsToFight; }));
    CHECK(hero.speedMultiple == 1);
    CHECK(distance(next) > 200);  // well before he can strike it
}
TEST_CASE_FIXTURE(EnemyFixture, "without any enemies ahead he keeps his speed") {
    hero.returnsToFight = true;
    step(30);
    CHECK(hero.speedMultiple == 1);
}
