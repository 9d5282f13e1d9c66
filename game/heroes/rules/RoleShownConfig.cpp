#include "game/heroes/rules/RoleShownConfig.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"

static constexpr int WOKEN = 6;                        // the first level with wings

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
    using R = RoleShownConfig;
    d.field("roleId", &R::roleId).field("logoName", &R::logoName).field("largeLogoName", &R::largeLogoName).field("middleLogoName", &R::middleLogoName)
        .field("logoNameAtDisable", &R::logoNameAtDisable).field("prefabName", &R::prefabName).field("shortDesc", &R::shortDesc)
        .field("startWeaponId", &R::startWeaponId).field("oneKeyPayConfigId", &R::oneKeyPayConfigId).field("m_Flag", &R::m_Flag)
        .field("minLevel", &R::minLevel).field("petId", &R::petId).field("wakeUpPayConfigId", &R::wakeUpPayConfigId)
        .field("wingUpPayConfigId", &R::wingUpPayConfigId).field("wakeupDesc", &R::wakeupDesc).field("wakeupPower", &R::wakeupPower)
        .field("wakeupScore", &R::wakeupScore).field("wakeupID", &R::wakeupID).field("attackInit", &R::attackInit)
        .field("attackLevelUp", &R::attackLevelUp).field("wingAttackInit", &R::wingAttackInit).field("wingAttackLevelUp", &R::wingAttackLevelUp);
}
