#include "game/heroes/rules/RoleConfig.h"

struct RoleConfig::Inner {
    RoleShownConfig unknown;
    std::vector<RoleLevelProperty> noLevels;
};

RoleConfig::RoleConfig() : inner(new Inner) {}
RoleConfig::~RoleConfig() { delete inner; }
void RoleConfig::Initialize() {}
const RoleShownConfig& RoleConfig::getRoleShownConfig(HeroId) { return current().inner->unknown; }
Row<RoleLevelProperty> RoleConfig::getRoleLevelInfo(HeroId, int) { return {}; }
const std::vector<RoleLevelProperty>& RoleConfig::getRoleLevelsInfo(HeroId) { return current().inner->noLevels; }
int RoleConfig::RoleCount() { return 0; }
int RoleConfig::getWakeupID(HeroId) { return -1; }
bool RoleConfig::hasOwnedAllRole() { return false; }
bool RoleConfig::hasBoughtRoleGift() { return false; }
void RoleConfig::setRoleGiftHasBought() {}
bool RoleConfig::IsRoleHasWeapon(HeroId) { return false; }
WeaponId RoleConfig::getRoleWeaponId(HeroId) { return {}; }
WeaponStatus RoleConfig::getRoleWeaponStatus(HeroId) { return WeaponStatus::None; }
WeaponId RoleConfig::getRoleWeaponIdByIndex(HeroId, int) { return {}; }
int RoleConfig::getRoleWeaponIndex(HeroId) { return 0; }
