#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "engine/base/Text.h"
#include "game/core/ItemManager.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include <algorithm>

static constexpr std::size_t ALL_STAGES = 3;
static bool done(int stage) { return ItemManager::instance->owns(stage); }

std::vector<int> WeaponEnchantInfo::stagesOf(const WeaponEnchantConfig& config) {
    std::vector<int> stages;
    for (const std::string_view part : Parts(config.WeaponEnchantIds, ','))
        if (const int item = intOf(part); ItemManager::instance->isA(item, "enchant"))  // others could never be done
            stages.push_back(item);
    return stages;
}
bool WeaponEnchantInfo::hasOpenStage(const WeaponEnchantConfig& config) {
    for (const std::string_view part : Parts(config.WeaponEnchantIds, ','))
        if (const int item = intOf(part); ItemManager::instance->isA(item, "enchant") && !done(item))
            return true;
    return false;
}
int WeaponEnchantInfo::firstStageValue(const WeaponEnchantConfig& config) {
    for (const std::string_view part : Parts(config.WeaponEnchantIds, ','))
        if (const int item = intOf(part); ItemManager::instance->isA(item, "enchant"))
            return ItemManager::instance->level(item) - 1;
    return -1;
}
WeaponEnchantInfo::WeaponEnchantInfo(const WeaponEnchantConfig& config)
    : weaponId(config.WeaponId), EnchantIdList(stagesOf(config)), costFragmentId(config.costFragmentId), SuperEnchantPayId(config.PayId) {
    for (const std::string_view part : Parts(config.costFragmentNums, ','))
        if (!part.empty())
            costFragmentNumList.push_back(intOf(part));
    for (std::size_t i = 0; i < EnchantIdList.size(); ++i) {
        EnchantLevelValues.push_back(ItemManager::instance->level(EnchantIdList[i]) - 1);
        if (i == 0 || done(EnchantIdList[i - 1]))
            curUnLockIndex = int(i);
    }
    CheckEnchantStep();
}
void WeaponEnchantInfo::CheckEnchantStep() {
    const bool all = std::all_of(EnchantIdList.begin(), EnchantIdList.end(), done);
    curEnchantStep = !all ? EnchantStep::Normal : EnchantIdList.size() == ALL_STAGES ? EnchantStep::Max : EnchantStep::NeedEvo;
}
bool WeaponEnchantInfo::isMaxLevel() const {
    return curUnLockIndex + 1 >= int(EnchantIdList.size()) && (EnchantIdList.empty() || done(EnchantIdList.back()));
}
