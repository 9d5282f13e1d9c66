#include "game/level_map/rules/DropItem.h"
#include "engine/scene/Description.h"

void DropItem::describe(Description<DropItem>& d) {
    d.field("Item_Index", &DropItem::Item_Index).field("Item_ID", &DropItem::Item_ID).field("Item_num", &DropItem::Item_num);
}
