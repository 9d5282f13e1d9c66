#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/heroes/rules/RoleShownConfig.h"

// How far the player is with the weapons of one hero.
enum class WeaponStatus {
    None,           // neither of the first two is owned
    Have_Next,      // the best one owned can still be upgraded
    Have_No_Next,   // the same, and it is the last of the chain
    Max_Have_Next,  // the best one owned is at its highest level; the next one isn't owned
    Max             // the last of the chain is at its highest level
};

// The catalogue of heroes. Their ids run from 100 without a gap, so all heroes are
//
//     for (int i = 0; i < RoleConfig::RoleCount(); ++i) … idOf(HeroIndex(i))
//
// The player's progress is in the item store. Queries such as a hero's best weapon combine that with the tables, so
// their answers change during play. A download may replace the tables: keep ids, never rows.
class RoleConfig : public Current<RoleConfig> {
public:
    RoleConfig();
    ~RoleConfig();
    static void Initialize();           // at the start: reads the tables, then the hero models
    static void initRoleLevelConfig();  // writes five sample heroes for authors; nothing reads them

    static const RoleShownConfig& getRoleShownConfig(HeroId hero);                // an empty one for an unknown hero
    static Row<RoleLevelProperty> getRoleLevelInfo(HeroId hero, int level = -1);  // −1: the level he has. Null: no such hero or level
    static const std::vector<RoleLevelProperty>& getRoleLevelsInfo(HeroId hero);  // by level, from 0; empty for an unknown hero
    static int RoleCount();
    // Reads a number below 100 as an index. The display record and the wake id accept both forms, the level rows only ids.
    static HeroId idOrIndex(HeroId hero);
    static int getWakeupID(HeroId hero);  // a WingType; −1 for an unknown hero

    static bool isHero(HeroId hero);  // ids from tables, saves and servers may be those of other items
    static bool owns(HeroId hero);    // false for another item, too
    static bool hasOwnedAllRole();
    static bool hasBoughtRoleGift();  // as it was when first asked, and since setRoleGiftHasBought()
    static void setRoleGiftHasBought();

    // The hero's weapons form a chain: the first, and what each evolves into.
    static bool IsRoleHasWeapon(HeroId hero);      // the first one is owned
    static WeaponId getRoleWeaponId(HeroId hero);  // the best one he has; the first one when he has none
    static WeaponStatus getRoleWeaponStatus(HeroId hero);
    static WeaponId getRoleWeaponIdByIndex(HeroId hero, int index);  // 0: the first. None when the chain is shorter
    static int getRoleWeaponIndex(HeroId hero);                      // place of the best one he has, counted from 1; 0 if he has none
private:
    struct Inner;
    Inner* const inner;
};
