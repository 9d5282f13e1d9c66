#include "game/shop/PropShopUI.h"
#include "engine/scene/Description.h"

void PropShopUI::describe(Description<PropShopUI>& d) { d.plain(); }
