#include "game/shop/packs/UIPackageMonth.h"
#include "engine/scene/Description.h"

void UIPackageMonth::describe(Description<UIPackageMonth>& d) { d.plain(); }
