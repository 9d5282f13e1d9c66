#pragma once
#include "game/core/Item.h"
#include <map>

// Counts how often each item was spent.
struct UICostItemsDictionary {
    std::map<int, Item> CostItemList;  // by id; the counts are those of the spending, not of the player

    void CostItem(const Item& item) {
        const auto [listed, isNew] = CostItemList.try_emplace(item.itemId, item);
        listed->second.setCount(isNew ? 1 : listed->second.Count() + 1);
    }
};
