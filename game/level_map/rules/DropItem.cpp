/*
 * Lists the fields of a drop for its Description.
 */
#include "game/level_map/rules/DropItem.h"
#include "engine/scene/Description.h"

void DropItem::describe(Description<DropItem>& d) { FIELDS(d, Item_Index, Item_ID, Item_num); }
