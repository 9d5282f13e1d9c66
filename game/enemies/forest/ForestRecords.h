#pragma once
#include "game/basics/SideValue.h"
#include <string>

struct BossLevel {
    int level = 1, hitPoint = 1;
    static void describe(Description<BossLevel>& d);
};

// The size of a forest boss's barrages while it has at most `percent` of its health. Both ends of a range count.
struct StoneAttribute {
    int percent = 100;
    SideIntValue stoneCount, planeCount;  // from each hand, or runners in a wave; planes in a barrage
    static void describe(Description<StoneAttribute>& d);
};

// How a stone flies at one boss level.
struct StoneLevelAttribute {
    float totalTime = 2, attackTime = 0.5f;  // seconds to its aim, and until it can hit and be hit
    float gravity = 0;
    SideFloatValue acceleration;  // sideways
    static void describe(Description<StoneLevelAttribute>& d);
};

// An attack clip of the tree boss, and the frame at which its wave comes out.
struct BossAttackInfo {
    std::string name;
    int keyFrame = 0, totalFrame = 1;
    static void describe(Description<BossAttackInfo>& d);
};
