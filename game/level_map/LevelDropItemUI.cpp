#include "game/level_map/LevelDropItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"

void LevelDropItemUI::fill(Node& slots, const std::vector<DropItem>& drops, const char* times) {
    std::size_t next = 0;
    slots.eachBelow<LevelDropItemUI>([&](LevelDropItemUI& slot) {
        slot.node().setActive(next < drops.size());
        if (next < drops.size())
            slot.show(drops[next++], times);
    });
}
void LevelDropItemUI::show(const DropItem& drop, const char* times) {
    ItemSlot::show(drop.Item_ID);
    spAutoLogo.sprite = spLogo;
    spAutoLogo.SetNameAndAtlas(ItemManager::instance->GetItem(drop.Item_ID).spriteName);
    setCountText(times ? textOf("{}{}", times, drop.Item_num) : "");
}
void LevelDropItemUI::describe(Description<LevelDropItemUI>& d) { d.plain(); }
