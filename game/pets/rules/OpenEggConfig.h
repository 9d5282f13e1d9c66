#pragma once
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetEnums.h"

// What an egg is opened for.
struct OpenEggParam {
    OpenEggFrom from = OpenEggFrom::Normal;
    int requireItemId = 0;             // the pet, or for a weapon the hero
    int fragmentId = 0;                // of the pet; for a weapon the hero's weapon index (RoleConfig::getRoleWeaponIndex)
    int fragmentCout = 0;              // what the pet costs or still lacks; −1: it is owned
    EnterPetFrom mFromPage = EnterPetFrom::Normal;
};

// The eggs: the one record of the table "openEggConfig". A price is "normal,advanced", ids of the price
// table; items are "item_count_weight", with weights that add up to 100.
struct OpenEggConfig {
    std::string roleEggPrice, roleEggItems, petEggPrice, petEggItems, evolveEggPrice, evolveEggItems, weaponEggPrice, weaponEggItems;
    static void describe(Description<OpenEggConfig>& d);
};
// One of them, read.
struct OpenEggInfo {
    int configNormalId = 0, configSuperId = 0;         // prices of the normal and the advanced egg
    std::vector<ItemStack> EggItems;
    std::vector<int> EggRate;                          // chance of each, in percent
};

// What an advanced egg holds, from the tables "petEggRewardPackConfig", "weaponEggRewardPackConfig",
// "roleEggRewardPackConfig" and "evolveEggRewardPackConfig".
struct EggRewardPack {
    int id = 0;
    int itemId = 0;                                    // for which pet, or for the weapon of which hero
    std::string content;                               // "item_count_level": below 0 the fragment asked for; level 1 shines
    std::vector<ItemStack> items;                      // the same, read
    static void describe(Description<EggRewardPack>& d);
};
