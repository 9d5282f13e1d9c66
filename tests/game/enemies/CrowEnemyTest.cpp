#include "game/runner/PlayerAttribute.h"
#include "game/runner/skills/SkillInfo.h"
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

// A giant strikes nothing, and used to run past it: then he waited for ever for a crow behind him.
TEST_CASE_FIXTURE(EnemyFixture, "a crow that lands before a giant, or is taken away, holds nobody up") {
    ObjectPool::self->isCrowTutoral = true;
    for (const bool giant : {true, false}) {
        CAPTURE(giant);
        EnemyBase& crow = place("crow", 0, 0, 800);
        if (giant) {
            REQUIRE(until([&] { return distance(crow) < 430; }, 10));  // it leaps
            SkillInfo{.playerSpeed = 150}.OnStart(3, false);
        } else {
            REQUIRE(until([&] { return screens.tip == 5; }, 10));
            GameConfig::DeleteAllEnemys(false);
        }
        step(200);
        const double before = at().z;
        step(20);
        CHECK(at().z > before + 20);
        CHECK(screens.tip == -1);
    }
}

// Twelve presses of the skill's button used to win a level of crows.
TEST_CASE_FIXTURE(EnemyFixture, "only a kill that happens counts") {
    ObjectPool::self->isCrowTutoral = true;
    EnemyBase& crow = place("crow", 0, 0, 800);
    REQUIRE(until([&] { return screens.tip == 5; }, 10));
    GameConfig::KillAndCount(crow);
    CHECK(kills() == 0);
    REQUIRE(strikeDown(crow));
    GameConfig::KillAndCount(crow);
    CHECK(kills() == 1);
}
