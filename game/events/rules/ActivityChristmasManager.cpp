#include "game/events/rules/ActivityChristmasManager.h"
#include "engine/scene/Description.h"

Ref<ActivityChristmasManager> ActivityChristmasManager::instance;
void ActivityChristmasManager::created() { instance = this; }
int ActivityChristmasManager::nCurrTreePower() const { return TreePowerStart; }
void ActivityChristmasManager::setCurrTreePower(int) {}
void ActivityChristmasManager::AddTool(ETreeToolType, int) {}
void ActivityChristmasManager::describe(Description<ActivityChristmasManager>& d) {
    d.field("TreePowerIncreaseSpeed", &ActivityChristmasManager::TreePowerIncreaseSpeed)
        .field("TreePowerDecreaseSpeed", &ActivityChristmasManager::TreePowerDecreaseSpeed).field("TreePowerMax", &ActivityChristmasManager::TreePowerMax)
        .field("TreePowerStart", &ActivityChristmasManager::TreePowerStart).field("BucketPowerAdd", &ActivityChristmasManager::BucketPowerAdd)
        .field("MagnifierPowerAdd", &ActivityChristmasManager::MagnifierPowerAdd).field("SpadePowerAdd", &ActivityChristmasManager::SpadePowerAdd)
        .field("ConstCoinNumPerPower", &ActivityChristmasManager::ConstCoinNumPerPower)
        .field("TreeToolDropRation", &ActivityChristmasManager::TreeToolDropRation)
        .field("TreeToolDispatchRateBucket", &ActivityChristmasManager::TreeToolDispatchRateBucket)
        .field("TreeToolDispatchRateMagnifier", &ActivityChristmasManager::TreeToolDispatchRateMagnifier)
        .field("TreeToolDispatchRateSpade", &ActivityChristmasManager::TreeToolDispatchRateSpade);
}
