#pragma once
#include "game/core/Ids.h"
#include <string>
#include <vector>
template <class T> class Description;

// A weapon, from the table "weapon_property_". It is an item, too: owned when there is one, at the
// item's level. Levels run from 1 to maxLevel; then it can evolve into the next weapon.
struct WeaponProperty {
    int weaponId = 0;  // its item: 1100 …
    std::string weaponName, spriteName, spriteNameAtDisable;
    std::string prefabName;                             // of its model
    std::string levelSpriteName;                        // of its badge
    std::string weaponShortDesc, showText1, showText2;  // description; texts before and after an upgrade
    int maxLevel = 0;
    std::string levelInfoIds = "1,2,3,4,5";              // its rows of "weapon_level_property_", that of level 1 first
    std::vector<int> levelInfosIds;                      // the same as numbers
    int nextLevelWeaponId = 0;                           // below 1: it is the last of its chain
    int oneKeyUpgradeConfigId = 0, callPayConfigId = 0;  // prices: all levels and the next weapon at once; this weapon
    int skillId = 0;
    float attackInit = 0, attackLevelUp = 0;

    int Index() const;  // its place in its hero's chain, from 0; −1 if it is in none
    bool Have() const;
    int GetLevel() const;  // the item's: 1 also for one that isn't owned
    bool isMaxLevel() const { return GetLevel() >= maxLevel; }
    float GetAttack(int level = -1) const;  // 0 for one that isn't owned; below 1: at the level it has

    // Changes of the item, without any price. WeaponConfig has what a player does.
    void Unlock() const;             // owned, at level 1
    void SetLevel(int level) const;  // owned, at that level
    void AddLevel(int levels) const;
    static void describe(Description<WeaponProperty>& d);
};
