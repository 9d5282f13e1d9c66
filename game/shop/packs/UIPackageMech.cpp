#include "game/shop/packs/UIPackageMech.h"
#include "engine/scene/Description.h"

void UIPackageMech::describe(Description<UIPackageMech>& d) { d.plain(); }
