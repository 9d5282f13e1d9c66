#include "engine/world/SplinePath.h"
#include "game/basics/Scale.h"
#include "game/run/SkillLocked.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/SkillPetChange.h"
#include "tests/game/run/LevelFixture.h"
#include <cmath>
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
// He was put beside the last checkpoint's line for one step, far off the road, and the camera took that for his leap to the middle.
TEST_CASE_FIXTURE(RunFixture, "who becomes a giant on a bend leaps no further than to the middle lane") {
    hero.EnterNavi(true, make(BEND).component<SplinePath>(), 20);
    step(50);
    swipe(Gesture::right);
    step(100);
    const Point before = hero.node().worldPosition();
    REQUIRE(length(before - hero.naviLookPoint) == doctest::Approx(Scale::LANE).epsilon(0.02));
    hero.skillPetChange->OnStart(3);
    CHECK(length(hero.node().worldPosition() - before) == doctest::Approx(Scale::LANE).epsilon(0.02));
    CHECK(length(hero.node().worldPosition() - hero.naviLookPoint) < 0.1f);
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
TEST_CASE_FIXTURE(RunFixture, "a giant and a rushing hero keep their pace on a spline") {
    hero.EnterNavi(true, make(BEND).component<SplinePath>(), 20);
    hero.playerSpeed = 220;
    ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, 5);
    step(10);
    CHECK(hero.curSpeed / Stage::FIXED_STEP == doctest::Approx(220).epsilon(0.02));
    hero.wingControl->SetWingType(WING_RUSH, 5000);
    step(10);
    CHECK(hero.curSpeed / Stage::FIXED_STEP == doctest::Approx(hero.wingControl->rushSpeed).epsilon(0.02));
}
// On his dash to the exit door he fell back to the bend's own pace within one step, and the picture jumped.
TEST_CASE_FIXTURE(LevelFixture, "a winner dashes on where a bend begins") {
    begin("<type>2</type><target>1</target>");
    REQUIRE(until([&] { return level.IsCompleted(); }));
    step(40);
    const float before = hero.curSpeed;
    CHECK(before / Stage::FIXED_STEP > 300);
    hero.EnterNavi(true, make(BEND).component<SplinePath>(), 20);
    step(2);
    CHECK(hero.curSpeed == doctest::Approx(before).epsilon(0.1));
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
// He used to drop out of the air there, or to begin a whole new jump, and rose by himself after the way.
TEST_CASE_FIXTURE(RunFixture, "a jump or a fall goes on where a spline begins or ends") {
    const Ref<SplinePath> way = make("<node><SplinePath duration='4'/><node/><node at='0 0 600'/></node>").component<SplinePath>();
    for (const bool begins : {true, false})
        for (const int after : {4, 16, 28})
            for (const bool falls : {false, true}) {
                CAPTURE(begins);
                CAPTURE(after);
                CAPTURE(falls);
                hero.EnterNavi(!begins, way, 20);
                step(5);
                swipe(Gesture::up);
                double highest = 0, before = 0;
                int inAir = 0;
                for (int now = 0; now < 80; ++now) {
                    if (now == after)
                        hero.EnterNavi(begins, way, 20);
                    if (now == after + 2 && falls)
                        hero.doingJump = false;  // as a giant's potion does
                    step();
                    CHECK(std::abs(at().y - before) < 2.8);  // no step is higher than his fastest
                    before = at().y;
                    highest = std::max(highest, before);
                    inAir += before > 0.01;
                }
                CHECK(before == doctest::Approx(0));
                CHECK(highest == doctest::Approx(20).epsilon(falls ? 0.9 : 0.05));
                CHECK(float(inAir) * Stage::FIXED_STEP < Scale::JUMP_TIME + 0.1f);
            }
}
