/*
 * Looks up a weapon's successor and builds the log entry for one upgrade click.
 */
#include "game/weapons/WeaponIntent.h"
#include "game/core/ItemManager.h"
#include "game/weapons/rules/WeaponConfig.h"

WeaponId nextOf(WeaponId weapon) {
    return WeaponConfig::HasNextWeapon(weapon) ? WeaponId(WeaponConfig::getWeaponVO(weapon)->nextLevelWeaponId) : WeaponId();
}

PayLogInfo WeaponIntent::click(WeaponId weapon, PayPos page) {
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon);
    // Numbers the click being paid: after 3 it is 4, without a level row 1.
    return {PayReason::Upgrade_Weapon, weapon.value, ItemManager::instance->level(weapon.value), level ? level->alreadyUpgradeTimes + 1 : 1, page};
}
