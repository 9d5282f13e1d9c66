#include "game/shop/gifts/UIBigGifts.h"
#include "engine/scene/Description.h"

void UIBigGifts::describe(Description<UIBigGifts>& d) { d.plain(); }
