/*
 * Measures how the hero moves: lane changes, jumps, slides, clips and speed. A swipe only leaves a
 * gesture, which the next step takes up, so each test steps before it looks. Lanes are counted 0,
 * 1, 2 from the left and he starts on 1. Times are checked by counting steps of Stage::FIXED_STEP,
 * which is why several bounds lie a few steps to either side.
 */
#include "game/basics/Scale.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "a lane change takes a fifth of a second, fast first, and ends on the lane") {
    swipe(Gesture::right);
    step();
    CHECK(at().x > 2);  // answered by the next step
    step(4);
    // About half of the time has passed, but three quarters of the way: 1 - (1 - 0.5)² = 0.75. At
    // an even pace he would be at 0.5.
    CHECK(at().x == doctest::Approx(0.75 * Scale::LANE).epsilon(0.01));
    REQUIRE(until([&] { return !hero.ShowShiftAnimation(); }, Scale::LANE_TIME));
    step();
    CHECK(at().x == doctest::Approx(Scale::LANE));
    CHECK(hero.roadIndex == 2);
}
TEST_CASE_FIXTURE(RunFixture, "there are three lanes, and a swipe during a change is lost") {
    // His lane goes from 1 to 0, stays there at the edge, then goes to 1 and 2 and stays again.
    // The swipe after three steps must not be kept for later, as the empty gesture shows in the
    // end.
    for (const Gesture gesture : {Gesture::left, Gesture::left, Gesture::right, Gesture::right, Gesture::right}) {
        swipe(gesture);
        step(3);
        swipe(gesture);
        step(12);
    }
    CHECK(hero.roadIndex == 2);
    CHECK(at().x == doctest::Approx(Scale::LANE));
    CHECK(hero.m_gestureId == Gesture::none);
}
TEST_CASE_FIXTURE(RunFixture, "a change that is turned back leads to where it began, in the time it had run") {
    swipe(Gesture::left);
    step(5);
    hero.SetReverseShift();
    CHECK(hero.roadIndex == 1);
    // The five steps that he had run, and one more to finish.
    step(6);
    CHECK(at().x == doctest::Approx(0).epsilon(0.01));
    CHECK(!hero.ShowShiftAnimation());
}
TEST_CASE_FIXTURE(RunFixture, "a jump clears a low bar, lasts as long as its clip and lands") {
    swipe(Gesture::up);
    step();
    CHECK(at().y > 2);
    float highest = 0;
    // The step above already belongs to the jump. The limit of 100 ends the loop if he never
    // lands.
    int steps = 1;
    for (; hero.doingJump && steps < 100; ++steps) {
        step();
        highest = max(highest, at().y);
    }
    CHECK(highest == doctest::Approx(19).epsilon(0.05));
    CHECK(float(steps) * Stage::FIXED_STEP == doctest::Approx(Scale::JUMP_TIME).epsilon(0.1));
    CHECK(at().y == doctest::Approx(0));
}
TEST_CASE_FIXTURE(RunFixture, "a swipe up counts a tenth of a second before he lands, not earlier") {
    struct Case {
        float before;
        bool jumps;
    };
    for (const Case& c : {Case{0.08f, true}, Case{0.14f, false}}) {
        CAPTURE(c.before);
        swipe(Gesture::up);
        // 34 steps are taken as the length of the jump, so the second swipe comes c.before seconds
        // ahead of the landing: 0.08 lies within the tenth of a second, 0.14 outside.
        step(34 - int(c.before / Stage::FIXED_STEP));
        REQUIRE(hero.doingJump);
        swipe(Gesture::up);
        // By now the first jump is over in both cases, and doingJump can only mean a second one.
        step(15);
        CHECK(hero.doingJump == c.jumps);
        REQUIRE(until([&] { return !hero.doingJump; }));
        step(5);
    }
}
TEST_CASE_FIXTURE(RunFixture, "a slide lasts as long as its clip; a jump and a blow end it") {
    swipe(Gesture::down);
    step();
    // The time left is set when the slide begins and counts down from there. A slide that is cut
    // short is set to -1 at once.
    CHECK(hero.downLastTime == doctest::Approx(Scale::SLIDE_TIME).epsilon(0.1));
    step(int(Scale::SLIDE_TIME / Stage::FIXED_STEP));
    CHECK(hero.downLastTime <= 0);
    swipe(Gesture::down);
    step(3);
    swipe(Gesture::up);
    step(2);
    CHECK(hero.doingJump);
    CHECK(hero.downLastTime == -1);
    swipe(Gesture::down);  // in the air, too
    step();
    CHECK(hero.downLastTime > 0);
    hero.attack();
    CHECK(hero.doingAttack);
    CHECK(hero.downLastTime == -1);
}
TEST_CASE_FIXTURE(RunFixture, "his clip follows what he does") {
    const ModelControl& model = *hero.modelControl;
    CHECK(model.isPlaying("run1"));
    swipe(Gesture::left);
    step(2);
    CHECK(model.isPlaying("shift_left1"));
    step(15);
    CHECK(model.isPlaying("run1"));
    hero.attack();
    // The clip changes with the next step, not within attack().
    step();
    CHECK(model.isPlaying("attack1"));
    REQUIRE(until([&] { return !hero.doingAttack; }, 1));
    step();
    CHECK(model.isPlaying("run1"));
    hero.stopRunInBossLevel = true;
    step(2);
    CHECK(model.isPlaying("stand1"));
    CHECK(hero.curSpeed == 0);
}
TEST_CASE_FIXTURE(RunFixture, "locked lanes refuse a change") {
    hero.laneLocks.hold(LaneLock::Signpost);
    swipe(Gesture::left);
    // The swipe is refused here and not put off; after the release he needs a new one.
    step(2);
    CHECK(hero.roadIndex == 1);
    hero.laneLocks.release(LaneLock::Signpost);
    swipe(Gesture::left);
    step(2);
    CHECK(hero.roadIndex == 0);
}
TEST_CASE_FIXTURE(RunFixture, "he can be sent to the middle lane, also in the middle of a change") {
    swipe(Gesture::right);
    step(3);
    hero.goToMiddleLane();
    // Enough for the change under way and for the way back after it.
    step(25);
    CHECK(at().x == doctest::Approx(0));
    CHECK(hero.roadIndex == 1);
}
TEST_CASE_FIXTURE(RunFixture, "he runs as fast as the level says, faster with time, and by the rule that comes first") {
    auto speed = [&] {
        step();
        // curSpeed is the way of one step; divided by its length it becomes units per second.
        return hero.curSpeed / Stage::FIXED_STEP;
    };
    hero.m_moveSpeed = 200;
    CHECK(speed() == doctest::Approx(200).epsilon(0.001));
    hero.curLevel = 3;
    CHECK(speed() == doctest::Approx(220).epsilon(0.001));
    hero.curLevel = 6;
    // Just below the limit of 1.5. After 50 more steps the speed is 200 * 1.5 = 300 and no higher.
    hero.playTime = 1.4999999f;
    step(50);
    CHECK(speed() == doctest::Approx(300));
    hero.wingControl->SetWingType(WING_RUSH, 1000);
    // The rush sets the speed itself: neither m_moveSpeed nor the growth with time counts while it
    // lasts.
    CHECK(speed() == doctest::Approx(hero.wingControl->rushSpeed));
}
TEST_CASE_FIXTURE(RunFixture, "a speed-up rises, holds, falls and gives the lanes back") {
    hero.playTime = 1.2f;
    hero.playerAccelerate->SetAttribute(2, 1.6f, 0.5f);
    // The lanes are locked from the call on, before the first step of the speed-up.
    CHECK(hero.isRoadLocked());
    REQUIRE(until([&] { return hero.speedMultiple == 2; }, 1.1f));
    step(23);
    CHECK(hero.speedMultiple == 2);
    REQUIRE(until([&] { return hero.speedMultiple < 1.5f; }, 0.1f));  // its way down begins low …
    step(23);
    CHECK(hero.speedMultiple == doctest::Approx(1.4).epsilon(0.01));  // … rises to the middle, and ends
    // It must come back to exactly 1, and only then are the lanes free.
    REQUIRE(until([&] { return hero.speedMultiple == 1; }, 0.6f));
    CHECK(!hero.isRoadLocked());
    swipe(Gesture::left);
    step(2);
    CHECK(hero.roadIndex == 0);
}
TEST_CASE_FIXTURE(RunFixture, "steered by tilting he has no lanes: a held key leads him aside, and a swipe asks for a turn for a second") {
    hero.openSensor = true;
    swipe(Gesture::left);
    // The wish to turn lasts a second: still there after 45 steps, gone after 55. Meanwhile
    // neither his lane nor his place changes.
    step(45);
    CHECK(hero.turnDirection == -1);
    CHECK(hero.roadIndex == 1);
    CHECK(at().x == 0);
    step(10);
    CHECK(hero.turnDirection == 0);
    input.pushKey(Key::D, true);
    input.nextFrame();
    step(10);
    // Farther out than the lane at 12, so no lane holds him.
    CHECK(at().x == doctest::Approx(16).epsilon(0.15));
}
