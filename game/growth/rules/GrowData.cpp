#include "game/growth/rules/GrowData.h"
#include "engine/scene/Description.h"
#include "game/core/Limits.h"

static constexpr int MOST = 1'000'000;
static constexpr Limit<GrowData_DetailConfig> DETAIL_LIMITS[] = {
    {"AddValue", &GrowData_DetailConfig::AddValue, 0, 10'000}, {"NeedUpgradeTime", &GrowData_DetailConfig::NeedUpgradeTime, 1, 1000},
    {"coinCostNum", &GrowData_DetailConfig::coinCostNum, 0, MOST},
};
static constexpr Limit<GrowData_LevelExpVO> LEVEL_LIMITS[] = {{"CurrExp", &GrowData_LevelExpVO::CurrExp, 1, MOST}};
static constexpr Limit<GrowData_PassedLevelExpVO> PASSED_LIMITS[] = {
    {"Star1Exp", &GrowData_PassedLevelExpVO::Star1Exp, 0, MOST}, {"Star2Exp", &GrowData_PassedLevelExpVO::Star2Exp, 0, MOST},
    {"StarAllExp", &GrowData_PassedLevelExpVO::StarAllExp, 0, MOST},
};

const char* GrowData_DetailConfig::mend(GrowData_DetailConfig& row) {
    keepWithin(DETAIL_LIMITS, row, "GrowData_DetailConfigList", row.id);
    return nullptr;
}
const char* GrowData_LevelExpVO::mend(GrowData_LevelExpVO& row) {
    keepWithin(LEVEL_LIMITS, row, "GrowData_LevelExpConfig", row.Level);
    return row.Level < 1 ? "Level" : nullptr;
}
const char* GrowData_PassedLevelExpVO::mend(GrowData_PassedLevelExpVO& row) {
    keepWithin(PASSED_LIMITS, row, "GrowData_PassedlevelExpConfig", row.PassLevel);
    return nullptr;
}
void GrowData_AdditionConfig::describe(Description<GrowData_AdditionConfig>& d) {
    d.field("level", &GrowData_AdditionConfig::level).field("scoreAddConfigId", &GrowData_AdditionConfig::scoreAddConfigId)
        .field("coinAddConfigId", &GrowData_AdditionConfig::coinAddConfigId).field("itemtimeAddConfigId", &GrowData_AdditionConfig::itemtimeAddConfigId)
        .field("attackAddConfigId", &GrowData_AdditionConfig::attackAddConfigId).field("critAddConfigId", &GrowData_AdditionConfig::critAddConfigId);
}
void GrowData_DetailConfig::describe(Description<GrowData_DetailConfig>& d) {
    d.field("id", &GrowData_DetailConfig::id).field("AddValue", &GrowData_DetailConfig::AddValue)
        .field("UnLockStarNum", &GrowData_DetailConfig::UnLockStarNum).field("NeedUpgradeTime", &GrowData_DetailConfig::NeedUpgradeTime)
        .field("coinCostNum", &GrowData_DetailConfig::coinCostNum).field("costItemId", &GrowData_DetailConfig::costItemId)
        .field("costItemNum", &GrowData_DetailConfig::costItemNum).field("ForceUnlockDiamondNum", &GrowData_DetailConfig::ForceUnlockDiamondNum);
}
void GrowData_LevelExpVO::describe(Description<GrowData_LevelExpVO>& d) {
    d.field("Level", &GrowData_LevelExpVO::Level).field("NeedExp", &GrowData_LevelExpVO::NeedExp).field("CurrExp", &GrowData_LevelExpVO::CurrExp)
        .field("LastExp", &GrowData_LevelExpVO::LastExp);
}
void GrowData_PassedLevelExpVO::describe(Description<GrowData_PassedLevelExpVO>& d) {
    d.field("PassLevel", &GrowData_PassedLevelExpVO::PassLevel).field("Star1Exp", &GrowData_PassedLevelExpVO::Star1Exp)
        .field("Star2Exp", &GrowData_PassedLevelExpVO::Star2Exp).field("Star3Exp", &GrowData_PassedLevelExpVO::Star3Exp)
        .field("StarAllExp", &GrowData_PassedLevelExpVO::StarAllExp);
}
