#include "game/shop/packs/UIPackageRole.h"
#include "engine/scene/Description.h"

void UIPackageRole::describe(Description<UIPackageRole>& d) { d.plain(); }
