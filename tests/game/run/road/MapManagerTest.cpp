#include "game/run/road/MapManager.h"
#include "engine/widgets/Text3D.h"
#include "game/basics/Pooled.h"
#include "game/core/GameDataManager.h"
#include "game/run/LevelManager.h"
#include "game/run/road/ExtractObstruct.h"
#include "game/run/road/MapObstructManager.h"
#include "game/run/road/MapRandom.h"
#include "game/run/road/PlaceGate.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include "tests/game/run/LevelFixture.h"
#include <algorithm>

namespace {
struct RoadFixture : LevelFixture {
    int laid() const { return MapManager::self->scene->children().count(); }
    // Every piece begins where another one ends, but the first.
    int beginnings() const {
        int count = 0;
        for (Node& piece : MapManager::self->scene->children()) {
            bool joined = false;
            for (Node& other : MapManager::self->scene->children())
                joined |=
                    std::abs(other.component<RoadUtil>()->m_end->worldPosition().z - piece.component<RoadUtil>()->m_start->worldPosition().z) < 0.01;
            count += !joined;
        }
        return count;
    }
    float ahead() const {
        double end = -1e9;
        for (Node& piece : MapManager::self->scene->children())
            end = std::max(end, piece.component<RoadUtil>()->m_end->worldPosition().z);
        return float(end - hero.node().worldPosition().z);
    }
};
}  // namespace

TEST_CASE_FIXTURE(RoadFixture, "the road has no end and no gap, and what lies behind goes back") {
    begin("<type>2</type><target>100000</target>");
    for (int second = 0; second < 60; ++second) {
        step(50);
        CHECK(beginnings() == 1);
        CHECK(ahead() > 950);  // where haze hides how it is laid
        CHECK(laid() <= 8);
    }
    CHECK(hero.node().worldPosition().z > 5000);
}
TEST_CASE_FIXTURE(RoadFixture, "a level may lay its road a number of times, and then it ends") {
    level.level = {&make("<node><MapRandom><scene><map obstacleID='0'/><map mapID='2' obstacleID='0'/></scene></MapRandom></node>")};
    begin("<type>2</type><target>100000</target><loop>2</loop>");
    step(50 * 30);
    CHECK(RoadManager::self->CheckLevelLoadOver());
    CHECK(RoadManager::self->roadCount == 4);
}
TEST_CASE_FIXTURE(RoadFixture, "a new run takes back the road of the old one, whenever it begins") {
    begin("<type>2</type><target>100000</target>");
    for (const int steps : {1, 3, 7, 400}) {
        hero.Restart();
        opening.StartAnimation();
        step(steps);
    }
    hero.Restart();
    opening.StartAnimation();
    step(100);
    CHECK(beginnings() == 1);
    CHECK(laid() == 4);
}
TEST_CASE_FIXTURE(RoadFixture, "obstacles are made when the hero comes near, and none once the goal is reached") {
    scene.templates.load("world/obstacles/post", "<node/>");
    scene.templates.load("world/obstacles/tantiao", "<node/>");
    begin("<type>2</type><target>100000</target>");
    Node& piece = make("<node><ExtractObstruct/></node>");
    ObstructData far, post, board;  // the records stay where they are while they wait
    far.name = post.name = "post";
    board.name = "tantiao";
    auto lay = [&](ObstructData& record, float distance) {
        record.position.z = float(hero.node().worldPosition().z) + distance;
        MapObstructManager::self->AddObstruct(piece, record);
        MapObstructManager::self->frameStep(0.02f);
        return piece.children().count();
    };
    CHECK(lay(far, 1301) == 0);
    CHECK(lay(board, 1450) == 1);  // its landing lies far ahead
    CHECK(lay(post, -100) == 2);
    piece.component<ExtractObstruct>()->Recycle();
    CHECK(piece.children().count() == 0);
    level.isCompleted = true;
    CHECK(lay(post, 100) == 0);
}

// Level 3 once paid 24 more coins after its goal.
TEST_CASE_FIXTURE(RoadFixture, "at the goal the rows of coins go with the obstacles") {
    layRoad("<map mapID='13' obstacleID='1'/>");
    begin("<type>2</type><target>100000</target>");
    REQUIRE(Coins::self->count() > 0);
    level.LevelCompleted();
    CHECK(Coins::self->count() == 0);
}

// The endless run with its real road; nothing can hurt the hero.
struct EndlessFixture : RunFixture {
    EndlessFixture() : RunFixture("world/run") {
        ObjectPool::self->isLevelTutoral = false;
        GameDataManager::StartGame(100, 0, -1, 3);
        StartManager::self->StartAnimation();
        REQUIRE(until([] { return !StartManager::self->startAnimation; }));
    }
    int things() {
        int count = 0;
        scene.stage.root().eachBelow<Pooled>([&](Pooled&) { ++count; });
        return count;
    }
    bool stands(std::string_view piece) const {
        for (Node& each : MapManager::self->scene->children())
            if (each.name.starts_with(piece))
                return true;
        return false;
    }
    void run(float seconds) {
        for (int steps = int(seconds / Stage::FIXED_STEP); steps > 0; --steps) {
            ItemsFactory::factory->UseItem(ITEM_PROTECT, 1);  // nobody steers, and some traps kill at once
            hero.attribute->SetCurHp(3);
            step();
        }
    }
};
TEST_CASE_FIXTURE(EndlessFixture, "the endless run leads through all places, and takes no more room each time around") {
    int first = 0;
    for (int round = 1; round <= 5; ++round) {
        for (const char* place : {"scene_cherry", "scene3_tantiao", "scene_volcano", "scene_snow", "scene_meadow"}) {
            CAPTURE(round);
            CAPTURE(place);
            int seconds = 0;
            while (!stands(place) && ++seconds < 300)
                run(1);
            REQUIRE(stands(place));
        }
        if (round == 2)
            first = things();
    }
    CHECK(things() < first * 1.15);
    CHECK(log.lines.empty());
}
TEST_CASE_FIXTURE(EndlessFixture, "one gate stands before a tunnel, with the name of the next place") {
    const auto gates = [] {
        std::string words;
        MapManager::self->scene->eachBelow<PlaceGate>([&](PlaceGate& piece) {
            if (const Node& gate = *piece.node().child("gate"); gate.shown())
                words += gate.componentBelow<Text3D>()->text() + ";";
        });
        return words;
    };
    for (int seconds = 0; !stands("scene3_tantiao") && seconds < 300; ++seconds)
        run(1);
    CHECK(gates() == "灯笼集市;");
}
TEST_CASE_FIXTURE(EndlessFixture, "the old place's templates stay until nothing but the tunnel is laid") {
    for (int seconds = 0; !stands("scene3_tantiao") && seconds < 300; ++seconds)
        run(1);
    for (int seconds = 0; stands("scene_meadow") && seconds < 60; ++seconds) {
        CHECK(ObjectPool::self->CheckObjectExist("scene_meadow_1"));
        run(1);
    }
    int seconds = 0;
    while (!stands("scene_cherry") && ++seconds < 60)
        run(1);
    CHECK(seconds < 15);
    CHECK_FALSE(ObjectPool::self->CheckObjectExist("scene_meadow_2"));
}
