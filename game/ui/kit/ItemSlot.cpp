#include "game/ui/kit/ItemSlot.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"

static constexpr int BEST_QUALITY = 6;

void ItemSlot::show(int itemId, int count) {
    const Item& item = ItemManager::instance->GetItem(itemId);
    slot->setPicture(textOf("slot_{}", clamp(item.quality, 1, BEST_QUALITY)));
    spLogo->setPicture(item.spriteName);
    labName->setText(item.name);
    setCountText(count ? textOf("×{}", count) : "");
}
void ItemSlot::setCountText(std::string_view text) { labNums->setText(text); }
void ItemSlot::describe(Description<ItemSlot>& d) { CHILDREN(d, slot, spLogo, labNums, labName); }
