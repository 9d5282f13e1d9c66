#pragma once
#include "engine/base/Vec.h"

class RoadEnemy;

// What a dead road enemy leaves: one to three coins, or now and then a tool for the money tree.
struct EnemyLoot {
    static void drop(RoadEnemy& enemy);
    static void dropTool(RoadEnemy& enemy);
    static Point placeIn(const RoadEnemy& enemy);  // a random point in the lower half of what it struck with
};
