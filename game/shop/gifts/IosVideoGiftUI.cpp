#include "game/shop/gifts/IosVideoGiftUI.h"
#include "engine/scene/Description.h"

void IosVideoGiftUI::describe(Description<IosVideoGiftUI>& d) { d.plain(); }
