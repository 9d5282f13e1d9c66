/*
 * Decides whether a cup is won from the player's present state; nothing is remembered here. An
 * ordinary cup compares its three thresholds with the player's progress, and a special one picks a
 * question by its ID. Those questions are small tests of a single item ID, which anyOf runs over a
 * block of consecutive IDs for the heroes, pets or weapons.
 */
#include "game/activities/rules/PrizeCupVO.h"
#include "engine/scene/Description.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

// The comparison with it is strict: level 5 is still waiting, level 6 counts.
static constexpr int WOKEN_ABOVE = 5;  // the level at which heroes wait to be woken and pets to evolve

// Tries the IDs from first to first + count - 1 and stops at the first that passes. With a count
// of 0 the answer is false.
static bool anyOf(int first, int count, bool (*test)(int itemId)) {
    for (int id = first; id < first + count; ++id)
        if (test(id))
            return true;
    return false;
}
static bool anyHero(bool (*test)(int)) { return anyOf(ItemID::Role1, RoleConfig::RoleCount(), test); }
static bool anyPet(bool (*test)(int)) { return anyOf(ItemID::Pet1, PetManager::GetPetTotalCount(), test); }

static bool owned(int itemId) { return ItemManager::instance->owns(itemId); }
// "Owns all" is asked as "none is missing", so one loop serves both kinds of question.
static bool missing(int itemId) { return !owned(itemId); }
static bool woken(int itemId) { return ItemManager::instance->level(itemId) > WOKEN_ABOVE; }
// There is no flag for evolution: a weapon has evolved when the hero's present weapon ID differs
// from the one the hero starts with.
static bool hasEvolvedWeapon(int hero) {
    return RoleConfig::getRoleWeaponId(HeroId(hero)).value != RoleConfig::getRoleShownConfig(HeroId(hero)).startWeaponId;
}
static bool hasEnchantedWeapon(int hero) {
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(RoleConfig::getRoleWeaponId(HeroId(hero)));
    // A weapon may have no enchantment row, so the row is tested before it is dereferenced.
    return config && WeaponEnchantInfo::firstStageValue(*config) >= PrizeCupVO::ENCHANT_GOAL;
}

bool PrizeCupVO::IsDone() const {
    // One is taken off the level count before comparing: a PassNum of 10 needs
    // AlreadyCompleteLevel() to return at least 11.
    if (!isSpecial())
        return ModelLevel_ReadDatas::Alldata->AlreadyCompleteLevel() - 1 >= PassNum && PrizeCupDataManager::instance->getLoginDayMax() >= LoadNum
               && GrowLineDataManager::current().GetTrainLevel() >= TrainLevel;
    switch (ID) {
    case AllPets: return !anyPet(missing);
    case HeroWoken: return anyHero(woken);
    case Vip: return owned(ItemID::VIP);
    case AllHeroes: return !anyHero(missing);
    case AnyWeapon: return anyOf(ItemID::WeaponStart, WeaponConfig::WeaponCount(), owned);
    case Enchanted: return anyHero(hasEnchantedWeapon);
    case PetEvolved: return anyPet(woken);
    case WeaponEvolved: return anyHero(hasEvolvedWeapon);
    default: return false;
    }
}

void PrizeCupVO::describe(Description<PrizeCupVO>& d) { FIELDS(d, ID, CupType, PassNum, LoadNum, TrainLevel, Title); }
