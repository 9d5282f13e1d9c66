/*
 * Sets the ranges for the growth line's tables and names the fields that are read into each row.
 * Each mend passes its row to keepWithin with the limits, the table's name and the row's key.
 * Fields without a limit pass through as they are.
 */
#include "game/growth/rules/GrowData.h"
#include "engine/scene/Description.h"
#include "game/core/Limits.h"

static constexpr int MOST = 1'000'000;
// NeedUpgradeTime starts at 1 because the bar of a row and the fight points divide by it.
static constexpr Limit<GrowData_DetailConfig> DETAIL_LIMITS[] = {
    {"AddValue", &GrowData_DetailConfig::AddValue, 0, 10'000},
    {"NeedUpgradeTime", &GrowData_DetailConfig::NeedUpgradeTime, 1, 1000},
    {"coinCostNum", &GrowData_DetailConfig::coinCostNum, 0, MOST},
};
// CurrExp is the length of a bar and the divisor of its fill, so it can't be 0 either.
static constexpr Limit<GrowData_LevelExpVO> LEVEL_LIMITS[] = {{"CurrExp", &GrowData_LevelExpVO::CurrExp, 1, MOST}};
static constexpr Limit<GrowData_PassedLevelExpVO> PASSED_LIMITS[] = {
    {"Star1Exp", &GrowData_PassedLevelExpVO::Star1Exp, 0, MOST},
    {"Star2Exp", &GrowData_PassedLevelExpVO::Star2Exp, 0, MOST},
    {"StarAllExp", &GrowData_PassedLevelExpVO::StarAllExp, 0, MOST},
};

const char* GrowData_DetailConfig::mend(GrowData_DetailConfig& row) {
    keepWithin(DETAIL_LIMITS, row, "GrowData_DetailConfigList", row.id);
    return nullptr;
}
const char* GrowData_LevelExpVO::mend(GrowData_LevelExpVO& row) {
    keepWithin(LEVEL_LIMITS, row, "GrowData_LevelExpConfig", row.Level);
    // A level has no sensible replacement, since rows are looked up by it; the name of the field
    // is returned instead of a mended value.
    return row.Level < 1 ? "Level" : nullptr;
}
const char* GrowData_PassedLevelExpVO::mend(GrowData_PassedLevelExpVO& row) {
    keepWithin(PASSED_LIMITS, row, "GrowData_PassedlevelExpConfig", row.PassLevel);
    return nullptr;
}
void GrowData_AdditionConfig::describe(Description<GrowData_AdditionConfig>& d) {
    FIELDS(d, level, scoreAddConfigId, coinAddConfigId, itemtimeAddConfigId, attackAddConfigId, critAddConfigId);
}
void GrowData_DetailConfig::describe(Description<GrowData_DetailConfig>& d) {
    FIELDS(d, id, AddValue, UnLockStarNum, NeedUpgradeTime, coinCostNum, costItemId, costItemNum, ForceUnlockDiamondNum);
}
void GrowData_LevelExpVO::describe(Description<GrowData_LevelExpVO>& d) { FIELDS(d, Level, NeedExp, CurrExp, LastExp); }
void GrowData_PassedLevelExpVO::describe(Description<GrowData_PassedLevelExpVO>& d) {
    FIELDS(d, PassLevel, Star1Exp, Star2Exp, Star3Exp, StarAllExp);
}
