#include "game/weapons/rules/WeaponEnchantManager.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"

static constexpr const char* NAME = "WeaponEnchantConfigList";
static const std::vector<WeaponEnchantConfig> NONE;
static const char* broken(const WeaponEnchantConfig& row) {
    return row.WeaponId < 1 ? "WeaponId" : WeaponEnchantInfo::stagesOf(row).empty() ? "WeaponEnchantIds" : nullptr;
}

struct WeaponEnchantManager::Inner {
    Table<WeaponEnchantConfig> table{NAME, NONE, &WeaponEnchantConfig::WeaponId, &broken};
};

WeaponEnchantManager::WeaponEnchantManager() : inner(new Inner) {}
WeaponEnchantManager::~WeaponEnchantManager() { delete inner; }
Row<WeaponEnchantConfig> WeaponEnchantManager::getConfig(::WeaponId weapon) const { return inner->table.row(weapon.value); }
const std::vector<WeaponEnchantConfig>& WeaponEnchantManager::getConfigs() const { return inner->table.rows(); }
void WeaponEnchantManager::CreateEnchantConfigFile() { FileUtil::writeConfigToFile(NAME, std::vector<WeaponEnchantConfig>(1), false); }
void WeaponEnchantConfig::describe(Description<WeaponEnchantConfig>& d) {
    FIELDS(d, WeaponId, WeaponEnchantIds, costFragmentId, costFragmentNums, PayId);
}
