#pragma once
#include "engine/base/Vec.h"
#include "game/basics/SideValue.h"
#include <string>
#include <vector>

class Node;
template <class T> class Description;

// One piece of road to lay, and what it carries.
struct NewRoadInfo {
    std::string_view name;  // in the pool; the text is RoadManager's
    int enemyLevel = 0;     // of enemies without a record of their own
    int enemyGroupId = 0;   // which group of obstacles and enemies, from 1
    int roadId = 0;
    int isWeapon = 0;                                                                             // bits: 1 weapon, 2 pet
    bool isScrollLevel = false, isSkillLevel = false, isLostItem = false, isRewardLevel = false;  // its pickup
    bool isLoadResource = false, isProtectedBoss = false;
    int createRoadCount = 0;  // empty pieces before the story that it carries, see RoadManager::CreateRoad
};

// The layout of a piece's obstacles, as its template holds it: groups of records, each made when it comes
// near. Names with rules of their own are handled by ExtractObstruct and MapObstructManager.
struct SplineData {  // of a row of coins
    int coinCount = 0;
    bool isFruit = false, closeFruit = false;
    float duration = 1;
    std::vector<Vec3> localPosition, localRotate;
    static void describe(Description<SplineData>& d);
};
struct AirFlyData {  // of a springboard: take-off, apex and landing
    std::vector<Vec3> localPosition;
    float totalTime = 0;
    static void describe(Description<AirFlyData>& d);
};
struct SnowBallParam {
    std::string snowName;
    Vec3 offset, localRotate;
    float speed = 0;
    static void describe(Description<SnowBallParam>& d);
};
struct SnowBallData {
    Vec3 movePosition;
    std::vector<SnowBallParam> snowBallParam;
    static void describe(Description<SnowBallData>& d);
};
struct BombRange {               // one drop of a bomber
    SideIntValue range;          // so many bombs; `max` excluded
    std::vector<int> roadIndex;  // their lanes, 0 to 2; empty: drawn
    static void describe(Description<BombRange>& d);
};
struct BombPlaneData {  // a bomber's drops, in order
    std::vector<BombRange> bombRange;
    static void describe(Description<BombPlaneData>& d);
};
struct CollectPoint {  // where a pickup may lie
    std::vector<Vec3> localPosition;
    static void describe(Description<CollectPoint>& d);
};
struct SnailData {
    float distance = 0, speed = 0;  // of the hero when it sets out; to its right
    static void describe(Description<SnailData>& d);
};
struct ObstructData {
    std::string name;  // in the pool
    Vec3 position, rotation, localScale{1, 1, 1};
    SplineData splineData;
    AirFlyData airFlyData;
    SnowBallData snowBallData;
    CollectPoint collectPoint;
    BombPlaneData bombPlaneData;
    SnailData snailData;
    int roadIndex = 0;  // lane of a marker for the chased thief
    void place(Node& thing) const;
    static void describe(Description<ObstructData>& d);
};
struct ObstructConfig {
    std::string name;  // a note for authors
    std::vector<ObstructData> obstructData;
    static void describe(Description<ObstructConfig>& d);
};
