#pragma once
#include "engine/base/Vec.h"

class EnemyBase;

// What a dead road enemy leaves: one to three coins, or now and then a tool for the money tree.
struct EnemyLoot {
    static void drop(EnemyBase& enemy);
    static void dropTool(EnemyBase& enemy);
    static Point placeIn(const EnemyBase& enemy);  // a random point in the lower half of what it struck with
};
