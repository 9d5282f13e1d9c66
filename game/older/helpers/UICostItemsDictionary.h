#pragma once
#include "game/core/ItemManager.h"
#include <map>

// Counts how often each item was spent.
struct UICostItemsDictionary {
    std::map<int, ItemStack> CostItemList;  // by item

    void CostItem(int itemId) { ++CostItemList.try_emplace(itemId, ItemStack{itemId}).first->second.count; }
};
