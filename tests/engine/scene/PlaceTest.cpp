#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

static void checkNear(Vec3 a, Vec3 b) {
    CAPTURE(a.x);
    CAPTURE(a.y);
    CAPTURE(a.z);
    CAPTURE(b.x);
    CAPTURE(b.y);
    CAPTURE(b.z);
    CHECK(length(a - b) < 1e-3f);
}

TEST_CASE("turning leads from ahead to the right; angles come back as they were given") {
    checkNear(Turn::degrees({0, 90, 0}) * Vec3{0, 0, 1}, {1, 0, 0});
    checkNear(Turn::degrees({90, 0, 0}) * Vec3{0, 0, 1}, {0, -1, 0});
    checkNear(Turn::towards({1, 0, 0}) * Vec3{0, 0, 1}, {1, 0, 0});
    for (Vec3 angles : {Vec3{10, 20, 30}, Vec3{350, 200, 0}, Vec3{0, 359, 181}, Vec3{80, 5, 270}})
        checkNear(Turn::degrees(angles).degrees(), angles);
    checkNear(Turn::degrees({90, 40, 0}).degrees(), {90, 40, 0});
}
TEST_CASE_FIXTURE(SceneFixture, "a place in the world follows every node above, and a new parent can leave it where it is") {
    Node &arm = make("arm", nullptr, true), &hand = make("hand", &arm, true), &other = make("other", nullptr, true);
    hand.setLocalPosition({0, 0, 10});
    checkNear(hand.worldPosition() - Point{}, {0, 0, 10});
    arm.setLocalPosition({5, 0, 0});
    arm.setLocalDegrees({0, 90, 0});
    arm.setLocalScale(2);
    checkNear(hand.worldPosition() - Point{}, {25, 0, 0});
    other.setLocalScale(0.5f);
    other.setLocalDegrees({0, 180, 0});
    hand.setParentInPlace(other);
    checkNear(hand.worldPosition() - Point{}, {25, 0, 0});
    checkNear(hand.ahead(), {1, 0, 0});
    checkNear(hand.localScale(), {4, 4, 4});
}
TEST_CASE_FIXTURE(SceneFixture, "motion in fixed steps is drawn between two steps, a jump is not") {
    Node &runner = make("runner", nullptr, true), &jumper = make("jumper", nullptr, true);
    teller(runner).onFixed = [](Teller& self) { self.node().move({0, 0, 2}); };
    teller(jumper).onFixed = [](Teller& self) {
        self.node().move({0, 0, 2});
        self.node().setLocalPosition({0, 0, 100});
    };
    stage.frame(0.02);
    stage.frame(0.01);  // half way to the next step
    float seen = 0, seenJumper = 0;
    stage.drawn([&] {
        seen = float(runner.worldPosition().z);
        seenJumper = float(jumper.worldPosition().z);
    });
    CHECK(seen == doctest::Approx(1));
    CHECK(seenJumper == 100);
    CHECK(runner.worldPosition().z == 2);
}
// Windows that slid in stood still in every sixth picture.
TEST_CASE_FIXTURE(SceneFixture, "motion in interface steps is drawn between two steps, also while the game stands still") {
    Node& window = make("window", nullptr, true);
    teller(window).onFixed = [](Teller& self) { self.node().move({0, 5, 0}); };  // the last one before the game stands still
    teller(window).onInterface = [](Teller& self) {
        self.node().moveTo(self.node().localPosition() + Vec3{10, 0, 0});
        self.node().scaleTo(self.node().localScale() + Vec3{1, 1, 1});
    };
    stage.frame(0.02);
    stage.timeScale = 0;
    for (int frame = 1; frame <= 12; ++frame) {
        stage.frame();
        stage.drawn([&] {
            const float steps = float(frame) / 60 / Stage::FIXED_STEP;
            checkNear(window.localPosition(), {10 * steps, 5, 0});
            checkNear(window.localScale(), Vec3{1, 1, 1} * (1 + steps));
        });
    }
}
TEST_CASE_FIXTURE(SceneFixture, "an hour of running ends where it should") {
    Node& runner = make("runner", nullptr, true);
    for (int i = 0; i < 50 * 3600; ++i)
        runner.move({0, 0, 3.6f});
    CHECK(runner.worldPosition().z == doctest::Approx(648000).epsilon(1e-7));
}
