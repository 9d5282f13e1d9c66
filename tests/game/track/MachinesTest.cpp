#include "engine/draw/ClipPlayer.h"
#include "game/basics/Scale.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/track/traps/TrapTrigger.h"
#include "tests/game/track/TrackFixture.h"
#include <cmath>
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "a machine wakes when the hero comes near, and is in the way when it is down; shown anew it waits again") {
    Node& arm = make("<use template='world/obstacles/arm_machine' at='12 0 " + std::to_string(at().z + 400) + "'/>");
    const Ref<Node> hit = arm.child("hit");
    CHECK(!hit->active());
    REQUIRE(until([&] { return hit->active(); }, 2));
    CHECK(at().z < arm.localPosition().z - 120);  // time enough to see it
    arm.setActive(false);
    arm.setActive(true);
    CHECK(!hit->active());
    step(50);
    CHECK(!hit->active());
}
TEST_CASE_FIXTURE(RunFixture, "a board has closed its lane before the hero is there, and starts again for the next one who passes") {
    Node& door = make("<use template='world/obstacles/sliding_board' at='12 0 " + std::to_string(at().z + 930) + "'/>");
    const Node& board = *door.child("board");
    CHECK(board.localPosition().x == 18);
    REQUIRE(until([&] { return board.localPosition().x == 0; }));
    CHECK(at().z < door.localPosition().z);
    door.child("board")->send("Active");
    step();
    CHECK(board.localPosition().x > 17);
}
TEST_CASE_FIXTURE(RunFixture, "spikes hurt who runs over them while they are up, not while they are down") {
    const auto health = [&] { return hero.attribute->CurHp(); };
    const int before = health();
    for (const bool up : {false, true}) {
        const float arrival = 100 / hero.GetMoveSpeed();
        // up at a quarter of their time, down at three quarters
        REQUIRE(until([&] {
            const double height = std::sin(2 * (GameControl::self->time + arrival));
            return std::abs(height) > 0.9 && (height > 0) == up;
        }));
        make("<use template='world/obstacles/spike_trap' at='0 0 " + std::to_string(at().z + 100) + "'/>");
        step(60);
        CHECK(health() == before - up);
    }
}
TEST_CASE_FIXTURE(RunFixture, "a speed plate carries who runs over it, not who jumps; beyond it he may change lanes, and soon he runs as before") {
    const auto plate = [&] { make("<use template='world/obstacles/speed_plate' at='0 0 " + std::to_string(at().z + 60) + "'/>"); };
    const float usual = hero.GetMoveSpeed();
    plate();
    REQUIRE(until([&] { return hero.speedMultiple > 1.7f; }));
    CHECK(hero.curSpeed > usual * 1.5f / 50);
    swipe(Gesture::left);
    CHECK(until([&] { return at().x < -11; }, 0.5f));
    REQUIRE(until([&] { return hero.speedMultiple == 1; }, 2));
    swipe(Gesture::right);
    REQUIRE(until([&] { return at().x > -1; }));
    plate();
    step(10);
    swipe(Gesture::up);
    step(40);
    CHECK(hero.speedMultiple == 1);
}
TEST_CASE_FIXTURE(TrackFixture, "a strong blow wrecks a machine; shown anew it is whole") {
    Node& glass = lay("glass_machine", 400);
    REQUIRE(until([&] { return glass.child("hit")->active(); }));
    strike(*glass.child("hit"), "Skill");
    CHECK(glass.child("wreck")->active());
    runPast(glass);
    CHECK(health() == 3);
    showAnew(glass);
    CHECK(!glass.child("wreck")->active());
    CHECK(glass.child("whole")->active());
}
TEST_CASE_FIXTURE(TrackFixture, "what travels from side to side never reaches a lane that it hasn't marked as taken") {
    hero.canRun = false;
    for (const char* name : {"spike_door", "saw_cart", "stone_door", "rocking_stone"}) {
        CAPTURE(std::string(name));
        Node& thing = lay(name, 300);
        const Volume& moving = *thing.componentBelow<TrapTrigger>()->node().component<Volume>();
        const Ref<Volume> mark = thing.component<Volume>();
        const float nextLane = (mark && mark->high().x > Scale::LANE / 2 ? 1.5f : 1) * Scale::LANE - Scale::BODY_WIDTH / 2;
        double least = 1000, most = -1000;
        for (int i = 0; i < 320; ++i) {
            step();
            least = std::min(least, moving.high().x);
            most = std::max(most, moving.high().x);
        }
        CHECK(most < nextLane);
        CHECK(most - least > 2);
    }
}
TEST_CASE_FIXTURE(TrackFixture, "a stone is down well before the hero is there; hidden half-way, it waits above again") {
    Node& trap = lay("falling_stone", 400, Scale::LANE);
    const Node& stone = *trap.child("stone");
    const float above = stone.localPosition().y;
    REQUIRE(until([&] { return stone.localPosition().y < 0.01f; }));
    CHECK(ahead(trap) > 200);
    showAnew(trap);
    trap.child("stone")->send("Active");
    step(5);
    REQUIRE(stone.localPosition().y < above);
    showAnew(trap);
    step(20);
    CHECK(stone.localPosition().y == above);
}
TEST_CASE_FIXTURE(TrackFixture, "a stump tips towards the hero, hurts who stays in its lane, and stands again when it is shown anew") {
    Node& stump = lay("stump", 200);
    const Node& trunk = *stump.child("trunk");
    REQUIRE(until([&] { return ahead(stump) < 30; }));
    CHECK(trunk.up().z < -0.5f);
    runPast(stump);
    CHECK(health() == 2);
    showAnew(stump);
    step(10);
    CHECK(trunk.up().y == 1);
}
TEST_CASE_FIXTURE(TrackFixture, "spinners keep their pace, about the axis they were given") {
    const Node& own = make("<node turn='90 0 0'><Rotate1 rotSpeed='90'/></node>");
    const Node& upright = make("<node turn='90 0 0'><Rotate1 rotSpeed='90' isWorld='true'/></node>");
    const Node& slow = make("<node><Rotate/></node>");
    const Node& saw = make("<node><SawControl/></node>");
    step(50);
    CHECK(own.up().z == doctest::Approx(1));
    CHECK(own.ahead().x == doctest::Approx(1));
    CHECK(upright.up().x == doctest::Approx(1));
    CHECK(std::abs(slow.localDegrees().y - 5) <= 1);
    CHECK(saw.localDegrees().x == doctest::Approx(10).epsilon(0.01));
}
TEST_CASE_FIXTURE(TrackFixture, "a book that was hidden is back with its shelf") {
    Node& shelf = make("<node><node name='book'><BookControl/></node></node>");
    shelf.child("book")->setActive(false);
    showAnew(shelf);
    CHECK(shelf.child("book")->shown());
}
// Who came back from a pause found the way shut that was open. Where a machine stands on the road, check_pause.py looks at it, too.
TEST_CASE_FIXTURE(TrackFixture, "a pause stops what moves by the clock, what was woken, and every clip") {
    hero.canRun = false;
    const Node &door = lay("spike_door", 300).componentBelow<TrapTrigger>()->node(), &arm = lay("arm_machine", 320), &pendulum = lay("pendulum", 200);
    const Ref<ClipState> swing = pendulum.component<ClipPlayer>()->current();
    step(5);
    screens.paused = true;
    step();
    const Point shut = door.worldPosition();
    const float swung = swing->time();
    step(150);
    CHECK(door.worldPosition() == shut);
    CHECK(swing->time() == swung);
    CHECK(!arm.child("hit")->active());
    screens.paused = false;
    step(10);
    CHECK(door.worldPosition() != shut);
    CHECK(swing->time() != swung);
    CHECK(until([&] { return arm.child("hit")->active(); }));
}
