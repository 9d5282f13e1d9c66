#pragma once
#include "engine/scene/Component.h"

enum class MapType { 指定, 随机, 打组, 特殊 };         // a fixed piece, one of a library, a package in order, a special code
constexpr const char* namesOf(MapType) { return "piece library package special"; }

// What comes next on the road, as MapRandom hands it out.
struct MapConfig {
    MapType type = MapType::指定;                      // or 特殊: then `mapID` is the code
    int sceneID = 0;                                   // whose list of pieces
    int mapID = 0, obstacleID = 0;                     // the piece and its group of obstacles, both from 1
    float speed = 0;
};

// Says which piece of road comes next on a level, with which obstacles. It never runs dry.
class MapRandom : public Component {
public:
    void ResetMapRandom();
    MapConfig GetNextMapContent();
    void SkipMap(int count);
    std::vector<int> GetAllSceneID() const;
    int GetRoadCount(int scene) const;                 // pieces that one pass over the scene lays, from 1
    static void describe(Description<MapRandom>& d);
};
