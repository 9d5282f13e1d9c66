#pragma once
#include "engine/scene/Component.h"

enum class MapType { 指定, 随机, 打组, 特殊 };  // a fixed piece, one of a library, a package in order, a special code
constexpr const char* namesOf(MapType) { return "piece library package special"; }

// One entry of a sequence: <map type="piece" mapID="3" obstacleID="2"/>. All numbers count from 1.
struct MapContent {
    MapType type = MapType::指定;
    int mapID = 1;                                // of the piece, library or package; or the special code, see RoadManager
    int obstacleID = 1;                           // of a fixed piece: its group of obstacles
    float speed = 0;                              // handed on
    static MapContent of(std::string_view text);  // "A:3_2:0" a piece, "R:4:0" a library, "Z:1:0" a package, "Boss:0" the code 1
    static void describe(Description<MapContent>& d);
};
// A stretch of the sequence whose pieces come from one scene.
struct MapContentArr {
    std::vector<MapContent> mapContents;
    int SceneID = 1;  // see RoadManager::GetScene
    static void describe(Description<MapContentArr>& d);
};
struct MapLib {
    std::string maps = "3_1,3_2,3_3,3_4,3_5,3_15";  // piece_group, …
    std::string info = "地图库描述";                // a note for authors
    static void describe(Description<MapLib>& d);
};

// What comes next on the road, as MapRandom hands it out.
struct MapConfig {
    MapType type = MapType::指定;   // a piece, or 特殊: a special code, which is in `mapID`
    int sceneID = 0;                // whose list of pieces
    int mapID = 0, obstacleID = 0;  // the piece and its group of obstacles, both from 1
    float speed = 0;
};

// Says which piece of road comes next on a level, with which obstacles: scene after scene, and from the
// first one again. It never runs dry. A sequence without any entry throws.
class MapRandom : public Component {
public:
    std::vector<MapContentArr> mapContentArrList;
    std::vector<MapLib> mapLib, mapPackage;  // if empty, those of MapLibraries
    bool isDebug = false;                    // To try a part out: begins in stretch `SceneID` and stays between these two entries, from 1.
    int mapContentStartID = 1, mapContentEndID = 1;

    void ResetMapRandom();
    MapConfig GetNextMapContent();
    MapConfig SkipMap(int count);            // the entry after that many
    std::vector<int> GetAllSceneID() const;  // of each stretch
    int GetRoadCount(int position) const;    // pieces that one pass over a stretch lays; it counts from 1
    int GetSceneMapID() const { return SceneMapId; }
    int loops(int position) const;  // how often that stretch was completed

    void created() override;
    static void describe(Description<MapRandom>& d);

private:
    const std::vector<MapContent>& stretch() const;
    void findEntry();
    MapConfig pick(const MapLib& from, int index, float speed) const;
    const MapLib& library(int number) const;
    const MapLib& package(int number) const;
    int SceneID = 1;                     // the stretch, from 1
    int SceneMapId = 0, ArrayMapId = 0;  // the entry there, and the place in a package; from 0
    std::vector<int> sceneLoopCount;
};
