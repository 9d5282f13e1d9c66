#include "engine/world/SplinePath.h"
#include "engine/world/Volume.h"
#include "game/basics/RunRoad.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"
#include "tests/game/run/LevelFixture.h"
#include <cmath>

namespace {
// A level whose road leads over the meadow's piece that has this model, and goes on straight.
struct ShapeFixture : LevelFixture {
    void beginWith(std::string_view model, int straightBefore = 0) {
        const std::vector<std::string>& pieces = RoadManager::self->scene1;
        int number = 1;
        while (!ObjectPool::self->getObject(pieces.at(std::size_t(number - 1)))->child(model))
            ++number;
        std::string road;
        while (straightBefore-- > 0)
            road += "<map obstacleID='0'/>";
        road += textOf("<map mapID='{}' obstacleID='0'/>", number);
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

// He used to leap back to the start of the branch, while his camera was still far ahead of him.
TEST_CASE_FIXTURE(ShapeFixture, "who falls on a fork's branch revives at the checkpoint there, in front of his camera") {
    beginWith("fork_left_1");
    runTo(1000);
    hero.Dead(true);
    REQUIRE(until([&] { return screens.deaths > 0; }));
    hero.Revive();
    for (int steps = 0; steps < 30; ++steps) {
        step();
        const Vec3 way = hero.node().worldPosition() - smoothfollow::self->node().worldPosition();
        CHECK(dot(way, hero.node().ahead()) == doctest::Approx(70).epsilon(0.3));
    }
    const Vec3 checkpoint = hero.GetEndPosition() - Point{};
    CHECK(std::abs(checkpoint.x) > 100);  // on a branch
    CHECK(at().z > checkpoint.z);
    CHECK(at().z < checkpoint.z + 120);
}

// They used to fly straight on from the last checkpoint's line, over the meadow.
TEST_CASE_FIXTURE(ShapeFixture, "what a skill lets go strikes an obstacle on a bend") {
    int skill = 0;
    SUBCASE("a wave") {}
    SUBCASE("arrows") { skill = 1; }
    SUBCASE("the pet's shots") { skill = hero.skillManager->GetFirstPetIndex(); }
    beginWith("bend_1");
    runTo(500);
    const Ref<Node> block = ObjectPool::self->getObject("meadow_round_b");
    block->setParent(road);
    block->setWorldPosition({146, 0, 710});  // on the middle lane
    block->setActive(true);
    REQUIRE(hero.skillManager->CharacterSkillEvent(skill, 1, 0, 1, true, true));
    runTo(690);
    CHECK(!block->component<Volume>()->inPlay());
}

// His way used to be the straight line from his feet, on which no rune of a bend lies: they vanished before his eyes.
TEST_CASE_FIXTURE(ShapeFixture, "who wins at the end of a bend gets the rune that lies on his way to the door") {
    beginWith("bend_1", 1);
    level.LevelCompleted();
    const Point door = RoadManager::self->exitDoor->worldPosition();
    REQUIRE(door.x == doctest::Approx(170));
    for (const float lane : {0, 12})
        GameControl::lay("bluefushi", door + Vec3{lane, 0, -30})->setActive(true);
    REQUIRE(until([&] { return hero.isGameTouchClosed; }, 20));
    CHECK(GameDataManager::getVali(G_DataType::Collect_Fragment, 2) == 1);
}

TEST_CASE_FIXTURE(ShapeFixture, "a magnet leaves the coins of the branch that he didn't take") {
    beginWith("fork_left_1");
    swipe(Gesture::left);
    runTo(1200);
    const int other = Coins::self->newRow(), his = Coins::self->newRow();
    Coins::self->lay(other, {450, 7, 1500});
    Coins::self->lay(his, {-450, 7, 1500});
    ItemsFactory::factory->UseItem(ITEM_MAGNET, 10);
    runTo(1520);
    CHECK(Coins::self->has(other));
    CHECK(!Coins::self->has(his));
}

// He used to touch the place of the choice once more: his camera looked to the wrong side, or he began the branch twice.
TEST_CASE_FIXTURE(ShapeFixture, "who falls early on a fork's left branch comes back to its start, and doesn't choose again") {
    beginWith("fork_left_1");
    swipe(Gesture::left);
    runTo(600);
    hero.Dead(true);
    REQUIRE(until([&] { return screens.deaths > 0; }));
    const float aside = smoothfollow::self->targetShift;
    hero.Revive();
    for (float before = 0; at().z < 350; before = at().z) {
        step();
        CHECK(at().z > before);
    }
    CHECK(at().x < -1);
    CHECK(smoothfollow::self->targetShift == aside);
}

// Where the branches part, those on the inner lane used to be drawn to the middle.
TEST_CASE_FIXTURE(ShapeFixture, "what runs ahead of the hero through a fork keeps its lane") {
    beginWith("fork_left_1");
    SUBCASE("on the left branch") { swipe(Gesture::left); }
    SUBCASE("on the right one") { swipe(Gesture::right); }
    runTo(280);
    for (const float lane : {-12, 0, 12}) {
        Node& runner = make("<node/>");
        runner.setWorldPosition({lane, 0, 285});
        while (runner.worldPosition().z < 700)
            RunRoad::advance(runner, 8);
        CHECK(std::abs(hero.besideRoad(runner.worldPosition()) - lane) < 0.1f);
    }
}

// What began in the first moments after his choice went along the other branch, and his pet's coins came to him from there.
TEST_CASE_FIXTURE(ShapeFixture, "what goes ahead of the hero at a fork is on the branch that he chooses") {
    beginWith("fork_left_1");
    const int row = Coins::self->newRow();
    Node& runner = make("<node/>");
    runTo(150);
    runner.setWorldPosition({12, 0, 200});
    RunRoad::advance(runner, 300);
    const float aside = float(runner.worldPosition().x) - 12;  // of the right branch's middle, 500 beyond the fork's beginning
    REQUIRE(aside > 40);
    Coins::self->lay(row, {aside, 7, 500}, 110);
    hero.SetChooseRoad(ChooseRoad::left);
    REQUIRE(until([&] { return hero.naviSpline->node().name == "other_way"; }));
    CHECK(hero.roadAhead(float(500 - at().z)).x == doctest::Approx(-aside).epsilon(0.1));
    Coins::self->each([&](Point coin) { CHECK(coin.x == doctest::Approx(-aside).epsilon(0.01)); });
    RunRoad::advance(runner, 1);
    CHECK(runner.worldPosition().x == doctest::Approx(12 - aside).epsilon(0.02));
    CHECK(runner.ahead().z > 0.8);
}

// The pets of a derby used to run into the hill behind it.
TEST_CASE_FIXTURE(ShapeFixture, "who runs off ahead of the hero keeps to the road, too") {
    beginWith("hill_1");
    Node& home = make("<node><TeamTrigger heroPoint='a b' members='one two' startSpeed='400'/><node name='a' at='-9 0 50'/>"
                      "<node name='b' at='9 0 50'/><node name='one' active='false'/><node name='two' active='false'/></node>");
    const Ref<Node> runner = home.child("two");
    home.send("Active");
    REQUIRE(until([&] { return runner->worldPosition().z > 450; }));
    const Point there = runner->worldPosition();
    CHECK(there.x == doctest::Approx(9));
    runTo(float(there.z));
    CHECK(there.y == doctest::Approx(at().y).epsilon(0.05));
    CHECK(there.y > 40);
}
