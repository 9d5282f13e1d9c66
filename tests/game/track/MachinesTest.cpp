#include "engine/scene/Stage.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>
#include <cmath>

TEST_CASE_FIXTURE(RunFixture, "a machine wakes when the hero comes near, and is in the way when it is down; shown anew it waits again") {
    Node& arm = make("<use template='world/obstacles/arm_machine' at='12 0 " + std::to_string(at().z + 400) + "'/>");
    const Ref<Node> hit = arm.child("hit");
    CHECK(!hit->active());
    REQUIRE(until([&] { return hit->active(); }, 2));
    CHECK(at().z < arm.localPosition().z - 120);       // time enough to see it
    arm.setActive(false);
    arm.setActive(true);
    CHECK(!hit->active());
    step(50);
    CHECK(!hit->active());
}
TEST_CASE_FIXTURE(RunFixture, "a slab has closed its lane before the hero is there, and starts again for the next one who passes") {
    Node& door = make("<use template='world/obstacles/stone_door' at='12 0 " + std::to_string(at().z + 650) + "'/>");
    const Node& slab = *door.child("slab");
    CHECK(slab.localPosition().x == 18);
    REQUIRE(until([&] { return slab.localPosition().x == 0; }));
    CHECK(at().z < door.localPosition().z);
    door.child("slab")->send("Active");
    step();
    CHECK(slab.localPosition().x > 17);
}
TEST_CASE_FIXTURE(RunFixture, "spikes hurt who runs over them while they are up, not while they are down") {
    const auto health = [&] { return hero.attribute->CurHp(); };
    const int before = health();
    for (const bool up : {false, true}) {
        const float arrival = 100 / hero.GetMoveSpeed();
        // up at a quarter of their time, down at three quarters
        REQUIRE(until([&] { return (std::sin(2 * (scene.stage.gameTime + arrival)) > 0.9) == up && std::abs(std::sin(2 * (scene.stage.gameTime + arrival))) > 0.9; }));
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
