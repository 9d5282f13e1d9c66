#include "game/run_screens/rules/PropShopItem.h"
#include "engine/scene/Description.h"

void PropShopItem::describe(Description<PropShopItem>& d) { FIELDS(d, id, itemId, nums, payConfigId, time); }
