#include "game/shop/ShopUI.h"
#include "engine/scene/Description.h"

void ShopUI::describe(Description<ShopUI>& d) { d.plain(); }
