#include "game/weapons/rules/WeaponEnchantManager.h"
#include "engine/scene/Description.h"

struct WeaponEnchantManager::Inner { std::vector<WeaponEnchantConfig> none; };

WeaponEnchantManager::WeaponEnchantManager() : inner(new Inner) {}
WeaponEnchantManager::~WeaponEnchantManager() { delete inner; }
Row<WeaponEnchantConfig> WeaponEnchantManager::getConfig(::WeaponId) const { return {}; }
const std::vector<WeaponEnchantConfig>& WeaponEnchantManager::getConfigs() const { return inner->none; }
void WeaponEnchantConfig::describe(Description<WeaponEnchantConfig>& d) {
    using W = WeaponEnchantConfig;
    d.field("WeaponId", &W::WeaponId).field("WeaponEnchantIds", &W::WeaponEnchantIds).field("costFragmentId", &W::costFragmentId)
        .field("costFragmentNums", &W::costFragmentNums).field("PayId", &W::PayId);
}
