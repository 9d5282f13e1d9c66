#include "game/pets/rules/EggRewardPack.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

static constexpr std::size_t MOST_ITEMS = 30;  // the screen shows them one by one

const char* EggRewardPack::mend(EggRewardPack& row) {
    row.items = itemStacksOf(row.content, textOf("egg pack {}", row.id));
    std::erase_if(row.items, [](const ItemStack& item) { return item.itemId >= 0 && !ItemManager::instance->has(item.itemId); });
    return row.items.empty() || row.items.size() > MOST_ITEMS ? "content" : nullptr;
}
void EggRewardPack::describe(Description<EggRewardPack>& d) { FIELDS(d, id, itemId, content); }
