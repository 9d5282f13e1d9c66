#include "game/enemies/StoneDefendInfo.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"

void StoneDefendInfo::Reset() {
    rangeIndex = 0;
    ResetEnemyRange();
}
void StoneDefendInfo::ResetEnemyRange() {
    curEnemyCount = 0;
    maxEnemyCount = enemyRange.empty() ? 0 : Random::current().range(enemyRange[rangeIndex].min, enemyRange[rangeIndex].max);
}

bool StoneDefendInfo::CheckStoneEnemy() {
    if (curEnemyCount >= maxEnemyCount || ++curEnemyCount < maxEnemyCount)
        return false;
    ResetEnemyRange();
    if (rangeIndex + 1 < enemyRange.size())
        ++rangeIndex;
    return true;
}

float StoneDefendInfo::intervalAfter(int enemies) const {
    for (const TimeInterval& each : timeInterval)
        if (each.enemyCount >= enemies)
            return each.interval;
    return timeInterval.empty() ? 1 : timeInterval.back().interval;
}

void TimeInterval::describe(Description<TimeInterval>& d) { FIELDS(d, enemyCount, interval); }
void StoneDefendInfo::describe(Description<StoneDefendInfo>& d) {
    d.field("time", &StoneDefendInfo::timeInterval);
    d.field("range", &StoneDefendInfo::enemyRange);
}
