#include "game/weapons/rules/WeaponProperty.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/weapons/rules/WeaponConfig.h"

int WeaponProperty::Index() const { return WeaponConfig::getWeaponIndexForRole(WeaponId(weaponId)); }
bool WeaponProperty::Have() const { return ItemManager::instance->owns(weaponId); }
int WeaponProperty::GetLevel() const { return ItemManager::instance->level(weaponId); }
float WeaponProperty::GetAttack(int level) const { return Have() ? attackInit + attackLevelUp * float(level < 1 ? GetLevel() : level) : 0; }

void WeaponProperty::Unlock() const { SetLevel(1); }
void WeaponProperty::SetLevel(int level) const {
    if (!Have())
        ItemManager::instance->AddItem(weaponId, 1);
    ItemManager::instance->UpgradeItemTo(weaponId, level);
}
void WeaponProperty::AddLevel(int levels) const {
    if (!Have())
        ItemManager::instance->GetItem(weaponId).setCount(1);  // raises no event; the new level does
    ItemManager::instance->UpgradeItem(weaponId, levels);
}
void WeaponProperty::describe(Description<WeaponProperty>& d) {
    FIELDS(d, weaponId, weaponName, spriteName, prefabName, maxLevel, spriteNameAtDisable, weaponShortDesc, levelInfoIds, levelInfosIds,
           nextLevelWeaponId, oneKeyUpgradeConfigId, callPayConfigId, skillId, showText1, showText2, levelSpriteName, attackInit, attackLevelUp);
}
