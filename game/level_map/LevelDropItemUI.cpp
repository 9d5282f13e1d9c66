#include "game/level_map/LevelDropItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"

static constexpr int BEST_QUALITY = 6;

void LevelDropItemUI::fill(Node& slots, const std::vector<DropItem>& drops, const char* times) {
    std::size_t next = 0;
    slots.eachBelow<LevelDropItemUI>([&](LevelDropItemUI& slot) {
        slot.node().setActive(next < drops.size());
        if (next < drops.size())
            slot.show(drops[next++], times);
    });
}
void LevelDropItemUI::show(const DropItem& drop, const char* times) {
    const Item& item = ItemManager::instance->GetItem(drop.Item_ID);
    slot->setPicture(textOf("slot_{}", clamp(item.quality, 1, BEST_QUALITY)));
    spLogo->setPicture(item.spriteName);
    labNums->setText(times ? textOf("{}{}", times, drop.Item_num) : "");
}
void LevelDropItemUI::describe(Description<LevelDropItemUI>& d) { CHILDREN(d, slot, spLogo, labNums); }
