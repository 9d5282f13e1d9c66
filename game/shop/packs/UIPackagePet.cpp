#include "game/shop/packs/UIPackagePet.h"
#include "engine/scene/Description.h"

void UIPackagePet::describe(Description<UIPackagePet>& d) { d.plain(); }
