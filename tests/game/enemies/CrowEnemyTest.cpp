#include "tests/game/enemies/EnemyFixture.h"

// It once ran up to him after the first blow and could not be struck again: he waited for ever.
TEST_CASE_FIXTURE(EnemyFixture, "the hero waits for the lesson's crow until it is struck down, however many blows that takes") {
    ObjectPool::self->isCrowTutoral = true;
    EnemyBase& crow = place("crow", 0, 0, 800);
    REQUIRE(until([&] { return screens.tip == 5; }, 10));
    step(2);
    const double stop = at().z;
    step(100);
    CHECK(at().z == stop);
    REQUIRE(strikeDown(crow));
    CHECK(screens.tip == -1);
    step(20);
    CHECK(at().z > stop);
}
