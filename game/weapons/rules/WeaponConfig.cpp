#include "game/weapons/rules/WeaponConfig.h"

struct WeaponConfig::Inner {};

WeaponConfig::WeaponConfig() : inner(new Inner) {}
WeaponConfig::~WeaponConfig() { delete inner; }
void WeaponConfig::Initialize() {}
Row<WeaponProperty> WeaponConfig::getWeaponVO(WeaponId) { return {}; }
Row<WeaponProperty> WeaponConfig::getWeaponVOBySkillID(int) { return {}; }
Row<WeaponLevelProperty> WeaponConfig::getWeaponLevelInfo(WeaponId, int) { return {}; }
int WeaponConfig::WeaponCount() { return 0; }
bool WeaponConfig::IsRoleHasWeapon(WeaponId) { return false; }
bool WeaponConfig::isWeaponMaxLevel(WeaponId) { return false; }
bool WeaponConfig::HasNextWeapon(WeaponId) { return false; }
WeaponId WeaponConfig::preWeaponId(WeaponId) { return {}; }
bool WeaponConfig::isPreWeaponLock(WeaponId) { return true; }
bool WeaponConfig::isCanUpgradeWeapon(WeaponId) { return false; }
HeroId WeaponConfig::FindWeaponOwner(WeaponId) { return {}; }
bool WeaponConfig::isWeaponOwnerTo(WeaponId, HeroId) { return false; }
int WeaponConfig::getWeaponIndexForRole(WeaponId) { return -1; }
WeaponUpgradeResult WeaponConfig::UpgradeWeapon(WeaponId, bool, int) { return WeaponUpgradeResult::UNKOWN; }
WeaponUpgradeResult WeaponConfig::QuickUpgradeWeapon(WeaponId) { return WeaponUpgradeResult::UNKOWN; }
void WeaponConfig::checkWeapon(WeaponId) {}
void WeaponConfig::CalcBuffer(WeaponId) {}
