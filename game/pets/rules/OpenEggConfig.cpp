#include "game/pets/rules/OpenEggConfig.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/NumberList.h"
#include <algorithm>

static constexpr const char* TABLE = "openEggConfig";

namespace {
struct Egg {
    const char *priceField, *itemsField;
    std::string OpenEggConfig::*price, OpenEggConfig::*items;
};
constexpr Egg EGGS[] = {
    // by EggKind
    {"roleEggPrice", "roleEggItems", &OpenEggConfig::roleEggPrice, &OpenEggConfig::roleEggItems},
    {"petEggPrice", "petEggItems", &OpenEggConfig::petEggPrice, &OpenEggConfig::petEggItems},
    {"evolveEggPrice", "evolveEggItems", &OpenEggConfig::evolveEggPrice, &OpenEggConfig::evolveEggItems},
    {"weaponEggPrice", "weaponEggItems", &OpenEggConfig::weaponEggPrice, &OpenEggConfig::weaponEggItems},
};
}  // namespace

// The third number of each is its weight.
static std::vector<ItemStack> readItems(const OpenEggConfig& row, const Egg& egg) {
    std::vector<ItemStack> items = itemStacksOf(row.*egg.items, textOf("{}, {}", TABLE, egg.itemsField));
    std::erase_if(items, [](const ItemStack& item) { return item.level < 0 || (item.itemId >= 0 && !ItemManager::instance->has(item.itemId)); });
    return items;
}
static std::vector<int> readPrices(const OpenEggConfig& row, const Egg& egg) { return numbersOf(row.*egg.price, ',', 1, TABLE, 0, egg.priceField); }

// What can't be read is as it would be without a table.
const char* OpenEggConfig::mend(OpenEggConfig& row) {
    const OpenEggConfig usual;
    OpenEggInfo* info = row.infos;
    for (const Egg& egg : EGGS) {
        std::vector<int> prices = readPrices(row, egg);
        if (prices.size() < 2)
            prices = readPrices(usual, egg);
        std::vector<ItemStack> items = readItems(row, egg);
        if (items.empty())
            items = readItems(usual, egg);
        *info = {prices[0], prices[1]};
        for (const ItemStack& item : items) {
            info->EggItems.push_back({item.itemId, item.count});
            info->EggRate.push_back(item.level);
        }
        ++info;
    }
    return nullptr;
}
void OpenEggConfig::describe(Description<OpenEggConfig>& d) {
    FIELDS(d, roleEggPrice, roleEggItems, petEggPrice, petEggItems, evolveEggPrice, evolveEggItems, weaponEggPrice, weaponEggItems);
}
