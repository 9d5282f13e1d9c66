#include "engine/world/SplinePath.h"
#include "game/run/Scale.h"
#include "game/run/SkillLocked.h"
#include "game/run/hero/Player.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// A bend to the right: 600 ahead and 200 aside in 4 seconds.
static const char* const BEND =
    "<node><SplinePath duration='4'/><node at='0 0 0'/><node at='0 0 200'/><node at='60 0 400'/><node at='200 0 600'/></node>";

TEST_CASE_FIXTURE(RunFixture, "on a spline he follows the way, keeps his lanes beside it and jumps above it") {
    hero.EnterNavi(true, make(BEND).component<SplinePath>(), 20);
    step(50);
    CHECK(at().z > 80);
    CHECK(length(hero.node().worldPosition() - hero.naviLookPoint) < 0.1f);
    CHECK(hero.curSpeed == doctest::Approx(150 * Stage::FIXED_STEP).epsilon(0.3));  // units, as everywhere
    swipe(Gesture::right);
    step(15);
    CHECK(dot(hero.node().right(), hero.node().worldPosition() - hero.naviLookPoint) == doctest::Approx(Scale::LANE).epsilon(0.02));
    swipe(Gesture::up);
    step(10);
    CHECK(at().y > 15);
    REQUIRE(until([&] { return !hero.doingJump; }, 1));
    CHECK(at().y == doctest::Approx(0));
    step(80);
    CHECK(hero.node().ahead().x > 0.3f);  // he looks along the way
    hero.EnterNavi(false, {}, 0);
    const Vec3 left = at();
    step(10);
    CHECK(at().x > left.x + 5);  // and runs on as he looked
}
// He used to run out of the victory picture when the exit door stood at the foot of a hill.
TEST_CASE_FIXTURE(RunFixture, "he stops at the exit door on a spline too") {
    hero.EnterNavi(true, make(BEND).component<SplinePath>(), 20);
    step(10);
    hero.isLevelFinished = true;
    const Vec3 door = at();
    step(50);
    CHECK(length(at() - door) < 0.1f);
}
TEST_CASE_FIXTURE(RunFixture, "a spline may forbid jumps") {
    hero.EnterNavi(true, make(BEND).component<SplinePath>(), 20);
    hero.naviCanJump = false;
    swipe(Gesture::up);
    step(5);
    CHECK(!hero.doingJump);
}
TEST_CASE_FIXTURE(RunFixture, "what is carried along stays on the middle of the way") {
    Node& thing = make("<node at='0 3 40'><SkillLocked/></node>");
    thing.setParentInPlace(hero.node());
    thing.setActive(false);
    thing.setActive(true);
    swipe(Gesture::right);
    step(20);
    CHECK(at().x == doctest::Approx(Scale::LANE));
    const Vec3 place = thing.worldPosition() - Point{};
    CHECK(place.x == doctest::Approx(0));
    CHECK(place.z - at().z == doctest::Approx(40).epsilon(0.1));
}
// Waves and quakes used to run on below the hills.
TEST_CASE_FIXTURE(RunFixture, "what is carried along climbs a hill, but does not jump") {
    Node& thing = make("<node at='0 0 40'><SkillLocked/></node>");
    hero.EnterNavi(true, make("<node><SplinePath duration='4'/><node/><node at='0 60 600'/></node>").component<SplinePath>(), 20);
    step(50);
    swipe(Gesture::up);
    step(10);
    REQUIRE(hero.naviJumpHeight > 10);
    CHECK(thing.worldPosition().y == doctest::Approx(hero.naviLookPoint.y + 4).epsilon(0.1));
}
