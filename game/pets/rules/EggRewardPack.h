#pragma once
#include "game/core/ItemManager.h"

// What an advanced egg holds, from the tables "petEggRewardPackConfig", "weaponEggRewardPackConfig",
// "roleEggRewardPackConfig" and "evolveEggRewardPackConfig".
struct EggRewardPack {
    int id = 0;
    int itemId = 0;                // for which pet, or for the weapon of which hero
    std::string content;           // "item_count_level": a negative item is the fragment asked for; level 1 shines
    std::vector<ItemStack> items;  // filled by Parse

    void Parse();                              // leaves out what can't be read, and items that don't exist
    const std::vector<ItemStack>& getItems();  // shuffles them in place
    static void describe(Description<EggRewardPack>& d);
};
