#include "game/heroes/rules/RoleShownConfig.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"

static constexpr int WOKEN = 6;  // the first level with wings

float RoleShownConfig::GetAttack(int level) const {
    const Item& hero = ItemManager::instance->GetItem(roleId);
    return hero.Count() > 0 ? attackInit + attackLevelUp * float(level < 1 ? hero.Level() : level) : 0;
}
float RoleShownConfig::GetWingAttack(int level) const {
    const Item& hero = ItemManager::instance->GetItem(roleId);
    if (hero.Count() < 1 || hero.Level() < WOKEN)
        return 0;
    return wingAttackInit + wingAttackLevelUp * float((level < 1 ? hero.Level() : level) - (WOKEN - 1));
}
void RoleShownConfig::describe(Description<RoleShownConfig>& d) {
    FIELDS(d, roleId, logoName, largeLogoName, middleLogoName, logoNameAtDisable, prefabName, shortDesc, startWeaponId, oneKeyPayConfigId, m_Flag,
           minLevel, petId, wakeUpPayConfigId, wingUpPayConfigId, wakeupDesc, wakeupPower, wakeupScore, wakeupID, attackInit, attackLevelUp,
           wingAttackInit, wingAttackLevelUp);
}
