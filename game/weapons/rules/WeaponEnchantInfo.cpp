#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

WeaponEnchantInfo::WeaponEnchantInfo(const WeaponEnchantConfig& config) : weaponId(config.WeaponId) {}
void WeaponEnchantInfo::CheckEnchantStep() {}
bool WeaponEnchantInfo::isMaxLevel() const { return false; }
