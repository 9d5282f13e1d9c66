/*
 * Checks the arithmetic of a springboard's throw by itself, then sends the hero over a board built
 * from its template. In the runs isFlyStop stands for the flight, while isFlyAir can last a little
 * longer, so the lane test waits for both to go off before it asks for a jump.
 */
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"
#include "game/track/AirCrossTrigger.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// Height over time is startSpeed * t + gravity * t² / 2. On level ground 40 and -80 give a peak of
// 40² / (2 * 80) = 10 and a height of 40 - 40 = 0 after one second. Where the end lies above the
// rise, the end counts as the peak: 20 and -20 reach 10 just at the landing.
TEST_CASE("a springboard throws over its highest point and down to its landing") {
    struct Case {
        const char* what;
        float rise, end, seconds, speed, gravity;
    };
    const Case cases[] = {
        {"level ground", 10, 0, 1, 40, -80},
        {"down a step", 10, -5, 1, 44.49f, -98.99f},
        {"twice as long", 10, 0, 2, 20, -20},
        {"a landing above the highest point is the highest", 5, 10, 1, 20, -20},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        const AirCrossTrigger::Throw way = AirCrossTrigger::solve(c.rise, c.end, c.seconds);
        CHECK(way.startSpeed == doctest::Approx(c.speed).epsilon(0.001));
        CHECK(way.gravity == doctest::Approx(c.gravity).epsilon(0.001));
    }
}

TEST_CASE_FIXTURE(RunFixture, "on a springboard he flies, may change lanes in the air, and runs on where he lands") {
    swipe(Gesture::right);
    REQUIRE(until([&] { return at().x > 11; }));
    const float board = at().z + 100;
    make("<use template='world/obstacles/tantiao' at='12 0 " + std::to_string(board) + "'/>");
    REQUIRE(until([&] { return hero.isFlyStop; }));
    CHECK(at().x == doctest::Approx(12));
    float highest = 0;
    swipe(Gesture::left);
    REQUIRE(until([&] {
        // Noted before the flight is asked about, so that the last height counts, too.
        highest = max(highest, at().y);
        return !hero.isFlyStop;
    }));
    CHECK(highest == doctest::Approx(38).epsilon(0.02));
    CHECK(at().x == doctest::Approx(0));
    CHECK(at().z == doctest::Approx(board + 330).epsilon(0.02));
    REQUIRE(until([&] { return !hero.isFlyAir; }, 1));
    swipe(Gesture::up);
    step(2);
    CHECK(hero.doingJump);
}
// He used to falter at each landing, and a jump onto the board threw him up a second time after it.
TEST_CASE_FIXTURE(RunFixture, "who jumps onto a springboard lands once, without a halt") {
    const float board = at().z + 100;
    make("<use template='world/obstacles/tantiao' at='0 0 " + std::to_string(board) + "'/>");
    REQUIRE(until([&] { return at().z > board - 12; }));
    swipe(Gesture::up);
    REQUIRE(until([&] { return hero.isFlyStop; }, 0.5f));
    REQUIRE(until([&] { return !hero.isFlyStop; }));
    for (int i = 0; i < 50; ++i) {
        const double before = at().z;
        step();
        CHECK(at().y == doctest::Approx(0));
        CHECK(at().z - before > 2);
    }
}
