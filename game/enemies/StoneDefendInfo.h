#pragma once
#include "game/basics/SideValue.h"
#include <vector>

struct TimeInterval {
    int enemyCount = 0;  // up to so many enemies …
    float interval = 1;  // … one each so many seconds
    static void describe(Description<TimeInterval>& d);
};

// How a stop brings in its enemies where stone men are what counts: ever faster, and now and then a stone man.
struct StoneDefendInfo {
    std::vector<TimeInterval> timeInterval;
    std::vector<SideIntValue> enemyRange;  // from one stone man to the next, `max` excluded; the last range stays

    void Reset();
    void ResetEnemyRange();
    bool CheckStoneEnemy();  // once for each enemy: this one is a stone man
    float intervalAfter(int enemies) const;
    static void describe(Description<StoneDefendInfo>& d);

private:
    std::size_t rangeIndex = 0;
    int curEnemyCount = 0, maxEnemyCount = 0;
};
