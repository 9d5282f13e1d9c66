#include "game/shop/gifts/UIBigGiftCome.h"
#include "engine/scene/Description.h"

void UIBigGiftCome::describe(Description<UIBigGiftCome>& d) { d.plain(); }
