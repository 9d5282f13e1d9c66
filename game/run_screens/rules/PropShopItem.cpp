#include "game/run_screens/rules/PropShopItem.h"
#include "engine/scene/Description.h"

void PropShopItem::describe(Description<PropShopItem>& d) {
    d.field("id", &PropShopItem::id).field("itemId", &PropShopItem::itemId).field("nums", &PropShopItem::nums)
        .field("payConfigId", &PropShopItem::payConfigId).field("time", &PropShopItem::time);
}
