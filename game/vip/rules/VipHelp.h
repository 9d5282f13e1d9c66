#pragma once
#include "engine/base/Clock.h"
#include "game/core/ItemManager.h"

// Reads the lists of the VIP table, and says which day it is.
struct VipHelp {
    // "item_count_shown,…": returns all items, and puts those with the flag 1 into `showResult`.
    static std::vector<ItemStack> changeStringToItems(std::string_view str, std::vector<ItemStack>& showResult);
    static std::vector<std::string> changeStringToStrings(std::string_view str);  // the lines between "#"
    static DateTime getToday() { return Clock::now().date(); }
};
