#include "game/run/road/RoadManager.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/MapRandom.h"
#include "game/run/road/ObjectUtil.h"
#include "game/runner/ObjectPool.h"
#include "tests/game/run/LevelFixture.h"

namespace {
struct SequenceFixture : LevelFixture {
    RoadManager& road = *RoadManager::self;
    std::vector<NewRoadInfo> infos;

    // The level's road: "1 2 !200 / 3" are pieces, a special code and the next scene.
    void lay(const std::string& entries, const std::string& row = "<type>2</type><target>99999</target>", bool lessons = false) {
        std::string xml = "<node><MapRandom><scene SceneID='1'>";
        for (std::string_view entry : Parts(entries, ' '))
            xml += entry == "/"      ? "</scene><scene SceneID='2'>"
                   : entry[0] == '!' ? textOf("<map type='special' mapID='{}'/>", entry.substr(1))
                                     : textOf("<map mapID='{}' obstacleID='0'/>", entry);
        level.level = {&make(xml + "</scene></MapRandom></node>")};
        open(row);
        ObjectPool::self->isLevelTutoral = lessons;
        road.reset();
    }
    // The next batches: pieces by the number at their end, "|" between two batches.
    std::string next(int batches) {
        std::string story;
        for (int i = 0; i < batches; ++i) {
            infos.clear();
            road.generateNextRoad(infos);
            for (const NewRoadInfo& info : infos)
                story += (info.name == road.transitionPiece() ? "T" : std::string(info.name.substr(info.name.rfind('_') + 1))) + " ";
            story += i + 1 < batches ? "| " : "";
        }
        return story;
    }
};
}  // namespace

TEST_CASE_FIXTURE(SequenceFixture, "special codes lead through the sequence") {
    struct Case {
        const char* what;
        const char* entries;
        const char* laid;
    };
    const Case cases[] = {
        {"four pieces a batch, from the first again", "1 2 3", "1 2 3 1 | 2 3 1 2 "},
        {"five that come the first time only", "!1 1 2 3 4 5 6", "1 2 3 4 | 5 6 6 6 "},
        {"one that comes the first time only", "!2 1 2 3", "1 2 3 2 | 3 2 3 2 "},
        {"without a story to tell two are left out", "!3 1 2 3 4", "3 4 3 4 | 3 4 3 4 "},
        {"lessons that are not due", "!100 1 2", "1 2 1 2 | 1 2 1 2 "},
        {"codes in a row", "!100 !2 !100 1 2", "1 2 1 2 | 1 2 1 2 "},
        {"a code that nobody knows", "!77 1 2", "1 2 1 2 | 1 2 1 2 "},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        lay(c.entries);
        CHECK(next(2) == c.laid);
    }
    log.lines.clear();
}
TEST_CASE_FIXTURE(SequenceFixture, "lessons come piece by piece, and then the sequence") {
    lay("!100 1 2", "<type>2</type><target>99999</target>", true);
    CHECK(next(2) == "1 2 3 4 | 1 2 1 2 ");
    CHECK_FALSE(ObjectPool::self->isLevelTutoral);
}
TEST_CASE_FIXTURE(SequenceFixture, "between two scenes lies the tunnel, until the new one is loaded") {
    lay("1 !200 / 2 3");
    CHECK(next(3) == "1 T T T | T T | T T ");
    CHECK(road.newAssertName.front().starts_with("scene_cherry"));
    road.loaded();
    CHECK(next(1) == "2 3 1 T ");  // the piece that was drawn when the change began
}
TEST_CASE_FIXTURE(SequenceFixture, "the escort's boss comes with the second of the pieces that are laid for him") {
    lay("1 !102 2");
    CHECK(next(2) == "1 2 2 2 | 2 2 2 2 ");
    lay("!102 2");
    next(1);
    CHECK(!infos[0].isProtectedBoss);
    CHECK(infos[1].isProtectedBoss);
    CHECK(!infos[2].isProtectedBoss);
}
TEST_CASE_FIXTURE(SequenceFixture, "a finite road comes in threes and ends") {
    lay("1 2 3 4 5 6 7", "<type>2</type><target>99999</target><loop>2</loop>");
    CHECK(next(6) == "1 2 3 | 4 5 6 | 7 1 2 | 3 4 5 | 6 7 | ");
    CHECK(road.CheckLevelLoadOver());
}
TEST_CASE_FIXTURE(SequenceFixture, "scrolls lie some pieces apart, weapons on the first") {
    lay("1", "<type>10</type><target>9</target><other>3,6</other><putWeapon>1</putWeapon>");
    int since = 0, scrolls = 0;
    for (int batch = 0; batch < 50; ++batch) {
        next(1);
        for (const NewRoadInfo& info : infos) {
            CHECK(info.isWeapon == (info.roadId == 1));
            ++since;
            if (!info.isScrollLevel)
                continue;
            CHECK(since >= 3);
            CHECK(since <= 5);
            since = 0;
            ++scrolls;
        }
    }
    CHECK(scrolls >= 40);
}
TEST_CASE_FIXTURE(SequenceFixture, "a lost stone is one of the level's, the edition's find only when there is nothing else") {
    struct Case {
        const char* types;
        const char* thing;
    };
    const Case cases[] = {{"17", "cyanfushi"}, {"22,21", "yellowdfushi"}, {"22,22", "drop_icon_yarrow"}, {"-1", ""}};
    for (const Case& c : cases) {
        CAPTURE(c.types);
        lay("1", std::string("<type>2</type><target>99999</target><lostType>") + c.types + "</lostType>");
        Node& piece = make("<node><ObjectUtil/></node>");
        piece.component<ObjectUtil>()->CreateLostItem({0, 0, 5000}, {});
        const Ref<Node> found = *c.thing ? scene.stage.find(c.thing) : Ref<Node>();
        CHECK(bool(found) == (*c.thing != 0));
        piece.setActive(false);  // goes with its piece
        if (found)
            CHECK(!found->shown());
    }
}
TEST_CASE_FIXTURE(SequenceFixture, "a piece takes back every pickup that it has laid") {
    begin("<type>2</type><target>99999</target>");
    Node& piece = make("<node><ObjectUtil/></node>");
    ObjectUtil& carried = *piece.component<ObjectUtil>();
    const Ref<Node> laid[] = {carried.CreateItemIcon(piece), carried.CreateItemIcon(piece)};
    piece.setActive(false);
    for (const Ref<Node>& pickup : laid)
        CHECK(!pickup->active());
}
TEST_CASE_FIXTURE(SequenceFixture, "the road knows which pieces lie on it and which of them the hero has passed") {
    layRoad("<map obstacleID='0'/>");
    begin("<type>2</type><target>99999</target>");
    CHECK(road.GetFreeSceneLevelCount() == 4);
    REQUIRE(until([&] { return at().z > 600; }, 10));
    CHECK(road.GetFreeSceneLevelCount() == 7);
    const std::vector<std::string> names = {"scene_meadow_1", "scene_meadow_2"}, laid = {"scene_meadow_1"};
    for (int i = 0; i < 10; ++i)
        CHECK(road.GetRoadOutScene(names) == "scene_meadow_2");
    CHECK(road.GetRoadOutScene(laid) == "scene_meadow_1");
}
