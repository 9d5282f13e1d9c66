#include "game/growth/rules/GrowData.h"
#include "engine/scene/Description.h"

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
