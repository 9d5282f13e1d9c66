/*
 * Chooses an offer from what the player lacks and finds its price. Both choosers return a
 * condition together with an item, and price() needs the condition to know whether the item is a
 * hero, a weapon or a pet. The order of the tests in forMainHero() is the order of preference, and
 * the first that fits wins.
 */
#include "game/battle/rules/CallHelpDate.h"
#include "engine/base/Random.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/WeaponConfig.h"

using enum CallHelpCondition;

// One of the items that the player lacks, each as likely as the others.
static CallHelpDate oneMissing(CallHelpCondition condition, std::vector<int> items) {
    std::erase_if(items, [](int item) { return ItemManager::instance->owns(item); });
    // Nothing is missing, so the default is returned, which has no goods; pick() needs at least
    // one item.
    if (items.empty())
        return {};
    return {condition, Random::current().pick(items)};
}

static bool isMoreThenOneHero() {
    // The count starts at 1, so owning just the hero at index 0 gives false.
    for (int i = 1; i < RoleConfig::RoleCount(); ++i)
        if (ItemManager::instance->owns(idOf(HeroIndex(i)).value))
            return true;
    return false;
}

static bool canImproveWeapon(HeroId hero) {
    const WeaponId first(RoleConfig::getRoleShownConfig(hero).startWeaponId);
    const Row<WeaponProperty> carried = WeaponConfig::getWeaponVO(RoleConfig::getRoleWeaponId(hero));
    // The carried weapon's row may be null and is tested before it is read. A next level of 0
    // means that there is nothing left to upgrade to.
    return ItemManager::instance->owns(first.value) && carried && carried->nextLevelWeaponId != 0 && WeaponConfig::isCanUpgradeWeapon(first);
}

CallHelpDate CallHelpDate::afterFirstWin() {
    // The lent hero comes first. Whoever owns 104 and 101 is offered 105, and whoever owns all
    // three gets no goods.
    return ItemManager::instance->owns(teachEndCallHelpId) ? oneMissing(推送3个中一个, {101, 105}) : CallHelpDate{推送3个中一个, teachEndCallHelpId};
}

CallHelpDate CallHelpDate::forMainHero(HeroId hero) {
    // With no second hero, none of these three can be owned unless one of them is the hero at
    // index 0, whom oneMissing() would leave out.
    if (!isMoreThenOneHero())
        return oneMissing(推送3个中一个, {101, 104, 105});
    if (ItemManager::instance->level(hero.value) <= RoleLevelProperty::BEFORE_WAKING)
        return {推送主将觉醒, hero.value};
    if (canImproveWeapon(hero))
        return {推送主将武器一键满级, RoleConfig::getRoleWeaponId(hero).value};
    std::vector<int> pets;
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        pets.push_back(idOf(PetIndex(i)).value);
    return oneMissing(推送随机宠物, pets);
}

Row<PayConfigItem> CallHelpDate::price() const {
    switch (condition) {
    case 推送3个中一个: {
        const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(HeroId(id));
        // A hero without a row for his level has no price, so callers must expect null even with
        // goods.
        return level ? PayManager::getConfig(level->payConfigId) : nullptr;
    }
    case 推送主将觉醒: return PayManager::getConfig(RoleConfig::getRoleShownConfig(HeroId(id)).wakeUpPayConfigId);
    // The id must name an existing weapon; forMainHero() sets it only after canImproveWeapon() has
    // found the row.
    case 推送主将武器一键满级: return PayManager::getConfig(WeaponConfig::getWeaponVO(WeaponId(id))->oneKeyUpgradeConfigId);
    case 推送随机宠物: return PayManager::getConfig(PetManager::getPet(PetId(id))->unlockPayConfigId);
    default: return nullptr;
    }
}
