/*
 * Adds up a team's attack and keeps the count of battles for the current day. The sum takes each
 * hero with his wings and chain of weapons, then the pets, and an absent member adds 0.
 */
#include "game/battle/rules/PVEFigterManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/WeaponConfig.h"

static float attackOfHero(int id) {
    if (id < 1)
        return 0;
    const RoleShownConfig& hero = RoleConfig::getRoleShownConfig(HeroId(id));
    float attack = hero.GetAttack() + hero.GetWingAttack();
    // Starts at the hero's first weapon and follows `nextLevelWeaponId`, adding each weapon's
    // attack, until an id below 1 or a missing row ends the chain.
    Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(WeaponId(hero.startWeaponId));
    // The bound ends a chain that leads back into itself.
    for (int left = WeaponConfig::WeaponCount(); weapon && left > 0; --left) {
        attack += weapon->GetAttack();
        weapon = weapon->nextLevelWeaponId < 1 ? nullptr : WeaponConfig::getWeaponVO(WeaponId(weapon->nextLevelWeaponId));
    }
    return attack;
}

static float attackOfPet(int id) {
    const Row<Pet> pet = id < 1 ? nullptr : PetManager::getPet(PetId(id));
    return pet ? pet->GetAttack() : 0;
}

float PVEFigterManager::CalcPVEFighter(int mainRoleId, int mainRolePetId, int helpRoleId, int helpRolePetId) {
    return attackOfHero(mainRoleId) + attackOfPet(mainRolePetId) + attackOfHero(helpRoleId) + attackOfPet(helpRolePetId);
}

// The day is part of the key, so a new day reads and writes another entry and nothing has to reset
// the old one.
static std::string todaysKey() { return textOf("pve_boss_fighter_count_{}_", Clock::now().dayText()); }
int PVEFigterManager::FigherCount() { return PlayerUtils::GetInt(todaysKey()); }
void PVEFigterManager::setFigherCount(int count) { PlayerUtils::Save(todaysKey(), count); }
