#pragma once
#include "game/core/ItemManager.h"

// What an advanced egg holds, from the tables "petEggRewardPackConfig", "weaponEggRewardPackConfig",
// "roleEggRewardPackConfig" and "evolveEggRewardPackConfig".
struct EggRewardPack {
    int id = 0;
    int itemId = 0;                // for which pet, or for the weapon of which hero
    std::string content;           // "item_count_level": item −1 is the fragment asked for; level 1 shines
    std::vector<ItemStack> items;  // the same, read; never empty

    static const char* mend(EggRewardPack& row);
    static void describe(Description<EggRewardPack>& d);
};
