#include "game/events/rules/ActivityChristmasManager.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"

static constexpr const char* KEY_POWER = "2015_new_year_tree_power";

Ref<ActivityChristmasManager> ActivityChristmasManager::instance;

void ActivityChristmasManager::created() { instance = this; }
int ActivityChristmasManager::nCurrTreePower() const { return clamp(PlayerUtils::GetInt(KEY_POWER, TreePowerStart), 0, max(TreePowerMax, 0)); }
void ActivityChristmasManager::setCurrTreePower(int power) { PlayerUtils::Save(KEY_POWER, power); }
void ActivityChristmasManager::AddTool(ETreeToolType type, int count) {
    switch (type) {
    case ETreeToolType::TreeToolBucket: return ItemManager::instance->AddItem(ConstBucketID, count);
    case ETreeToolType::TreeToolMagnifier: return ItemManager::instance->AddItem(ConstMagnifierID, count);
    case ETreeToolType::TreeToolSpade: return ItemManager::instance->AddItem(ConstSpadeID, count);
    }
}
void ActivityChristmasManager::describe(Description<ActivityChristmasManager>& d) {
    FIELDS(d, TreePowerIncreaseSpeed, TreePowerDecreaseSpeed, TreePowerMax, TreePowerStart, BucketPowerAdd, MagnifierPowerAdd, SpadePowerAdd,
           ConstCoinNumPerPower, TreeToolDropRation, TreeToolDispatchRateBucket, TreeToolDispatchRateMagnifier, TreeToolDispatchRateSpade);
}
