#include "game/run/road/MapManager.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/runner/Player.h"
#include "tests/game/run/LevelFixture.h"

namespace {
// A level whose road begins with the meadow's piece that has this model, and goes on straight.
struct ShapeFixture : LevelFixture {
    void beginWith(std::string_view model) {
        const std::vector<std::string>& pieces = RoadManager::self->scene1;
        int number = 1;
        while (!ObjectPool::self->getObject(pieces.at(std::size_t(number - 1)))->child(model))
            ++number;
        std::string road = textOf("<map mapID='{}' obstacleID='0'/>", number);
        for (int i = 0; i < 15; ++i)
            road += "<map obstacleID='0'/>";
        layRoad(road);
        begin("<type>2</type><target>100000</target>");
    }
    void runTo(float z) {
        REQUIRE(until([&] { return at().z > z; }, 40));
    }
};
}  // namespace

TEST_CASE_FIXTURE(ShapeFixture, "at a fork the hero takes the side he keeps to, and the road and the door follow him") {
    Gesture side = Gesture::left;
    bool goalFirst = false;
    SUBCASE("left") {}
    SUBCASE("right") { side = Gesture::right; }
    SUBCASE("left, with the goal reached before he has chosen") { goalFirst = true; }
    beginWith("fork_left_1");
    swipe(side);
    if (!goalFirst)
        runTo(4500);
    const float middle = side == Gesture::left ? -450 : 450;
    level.LevelCompleted();
    REQUIRE(until([&] { return screens.wins > 0; }, 40));
    CHECK(RoadManager::self->exitDoor->worldPosition().x == doctest::Approx(middle));
    CHECK(at().x == doctest::Approx(middle));
}

TEST_CASE_FIXTURE(ShapeFixture, "after a bend he runs straight on, in the lane that he chose on it") {
    beginWith("bend_1");
    runTo(400);
    swipe(Gesture::left);
    runTo(2500);
    CHECK(at().x == doctest::Approx(170 - 12).epsilon(0.005));
    CHECK(hero.node().ahead().z == doctest::Approx(1));
}

TEST_CASE_FIXTURE(ShapeFixture, "who falls on a hill lies on it, and revives at its foot") {
    beginWith("hill_1");
    runTo(400);
    const float height = at().y;
    CHECK(height > 40);
    hero.Dead(true);
    REQUIRE(until([&] { return screens.deaths > 0; }));
    CHECK(at().y == doctest::Approx(height).epsilon(0.1));
    hero.Revive();
    step(2);
    CHECK(at().z < 60);
    runTo(1200);
    CHECK(at().y == doctest::Approx(0).epsilon(0.2));
}
