#include "game/run/road/MapRandom.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
struct Sequences : GameFixture {
    MapRandom& make(const std::string& scenes, const std::string& attributes = "") {
        scene.templates.load(scenes, "<node name='road'><MapRandom " + attributes + ">" + scenes
                                         + "<library maps='1_1,2_4'/><package maps='3_1,3_2,3_3'/></MapRandom></node>");
        MapRandom& made = *scene.templates.copy(scenes, scene.stage.root())->component<MapRandom>();
        made.ResetMapRandom();
        return made;
    }
    // "3_2" a piece with its group, "!100" a code
    static std::string told(const MapConfig& entry) {
        return entry.type == MapType::特殊 ? textOf("!{}", entry.mapID) : textOf("{}_{}", entry.mapID, entry.obstacleID);
    }
    static std::string next(MapRandom& road, int count) {
        std::string story;
        for (int i = 0; i < count; ++i)
            story += (i ? " " : "") + told(road.GetNextMapContent());
        return story;
    }
};
const std::string PIECES = "<scene SceneID='2'><map mapID='5'/><map type='package'/><map mapID='6' obstacleID='2'/></scene>";
}  // namespace

TEST_CASE_FIXTURE(Sequences, "entries come in order, packages item by item, and then it begins anew") {
    MapRandom& road = make(PIECES + "<scene/><scene SceneID='4'><map type='special' mapID='200'/><map mapID='7'/></scene>");
    CHECK(next(road, 8) == "5_1 3_1 3_2 3_3 6_2 !200 7_1 5_1");
    CHECK(road.loops(1) == 1);
    CHECK(road.loops(3) == 1);
    CHECK(road.GetAllSceneID() == std::vector<int>{2, 1, 4});
    CHECK(road.GetRoadCount(1) == 5);
    CHECK(road.GetRoadCount(3) == 1);
}
TEST_CASE_FIXTURE(Sequences, "a library gives any of its items, again and again") {
    MapRandom& road = make("<scene><map type='library'/></scene>");
    int first = 0;
    for (int i = 0; i < 100; ++i) {
        const std::string drawn = next(road, 1);
        CHECK((drawn == "1_1" || drawn == "2_4"));
        first += drawn == "1_1";
    }
    CHECK(first > 25);
    CHECK(first < 75);
}
TEST_CASE_FIXTURE(Sequences, "what is skipped beyond the end of a stretch is lost") {
    MapRandom& road = make("<scene><map mapID='1'/><map mapID='2'/><map mapID='3'/></scene><scene><map mapID='4'/><map mapID='5'/></scene>");
    CHECK(told(road.SkipMap(1)) == "2_1");
    CHECK(told(road.SkipMap(5)) == "4_1");
}
TEST_CASE_FIXTURE(Sequences, "a sequence that is tried out stays between two entries") {
    scene.templates.load(
        "tried", "<node><MapRandom isDebug='true' SceneID='2' mapContentStartID='3' mapContentEndID='5'><scene><map mapID='9'/></scene><scene>"
                 "<map mapID='1'/><map mapID='2'/><map mapID='3'/><map mapID='4'/><map mapID='5'/><map mapID='6'/></scene></MapRandom></node>");
    CHECK(next(*scene.templates.copy("tried", scene.stage.root())->component<MapRandom>(), 5) == "3_1 4_1 5_1 3_1 4_1");
}
// It once looked for an entry for ever, and the game stood still.
TEST_CASE_FIXTURE(Sequences, "a sequence without any entry is a fault") { CHECK_THROWS(make("<scene/><scene/>").GetNextMapContent()); }
TEST_CASE("an entry can be written as a text") {
    const struct {
        const char* text;
        MapContent entry;
    } cases[] = {
        {"A:2_7:1.5", {MapType::指定, 2, 7, 1.5f}},
        {"R:4:2", {MapType::随机, 4, 1, 2}},
        {"Z:3:0", {MapType::打组, 3, 1, 0}},
        {"Boss:1", {MapType::特殊, 1, 1, 1}},
        {"?:5:6", {}},
        {"", {}},
    };
    for (const auto& c : cases) {
        CAPTURE(c.text);
        const MapContent made = MapContent::of(c.text);
        CHECK(made.type == c.entry.type);
        CHECK(made.mapID == c.entry.mapID);
        CHECK(made.obstacleID == c.entry.obstacleID);
        CHECK(made.speed == c.entry.speed);
    }
}
