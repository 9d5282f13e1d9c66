#pragma once
#include "engine/data/Table.h"
#include "game/weapons/rules/WeaponLevelProperty.h"
#include "game/weapons/rules/WeaponProperty.h"

enum class WeaponUpgradeResult { MAX_LEVEL, SUCCESS, SUCCESS_AND_LEVELUP, UNKOWN };  // only SUCCESS and UNKOWN are returned

// The catalogue of weapons, and the one place where a weapon's progress changes. What costs something
// goes through WeaponUpgradeController, which takes the price and then calls this.
//
// Every change raises WeaponUpgradeEvent inside the call. A download may replace the tables: keep ids, never rows.
class WeaponConfig : public Current<WeaponConfig> {
public:
    WeaponConfig();
    ~WeaponConfig();
    static void Initialize();           // at the start: reads the tables
    static void createDefaultConfig();  // writes ten sample weapons for authors; nothing reads them

    static Row<WeaponProperty> getWeaponVO(WeaponId weapon);
    static Row<WeaponProperty> getWeaponVOBySkillID(int skill);  // of several the first
    // A level of −1 is the one that the weapon has, and one above the highest counts as the highest. Null if the table lacks it.
    static Row<WeaponLevelProperty> getWeaponLevelInfo(WeaponId weapon, int level = -1);
    static int WeaponCount();
    static bool IsRoleHasWeapon(WeaponId weapon);  // the player has it
    static bool isWeaponMaxLevel(WeaponId weapon);

    // Chains: a hero's first weapon, and what each evolves into.
    static bool HasNextWeapon(WeaponId weapon);
    static WeaponId preWeaponId(WeaponId weapon);     // none for the first of a chain
    static bool isPreWeaponLock(WeaponId weapon);     // false: the one before it is still missing
    static bool isCanUpgradeWeapon(WeaponId weapon);  // it or a later one is below its highest level
    static HeroId FindWeaponOwner(WeaponId weapon);   // none when it is in no hero's chain
    static bool isWeaponOwnerTo(WeaponId weapon, HeroId hero);
    static int getWeaponIndexForRole(WeaponId weapon);  // its place in the chain, from 0; −1 if it is in no hero's

    static WeaponUpgradeResult UpgradeWeapon(WeaponId weapon, bool unlock, int levelUp = 1);  // unlock: owned, at level 1. Else so many clicks
    static WeaponUpgradeResult QuickUpgradeWeapon(WeaponId weapon);                           // to its highest level, and the next weapon is owned
    static void checkWeapon(WeaponId weapon);  // after its count has changed: completes all weapons before it
    static void CalcBuffer(WeaponId weapon);   // sets the run's bonuses on coins and score; no weapon clears them
private:
    struct Inner;
    Inner* const inner;
};
