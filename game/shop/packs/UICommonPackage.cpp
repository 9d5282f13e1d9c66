#include "game/shop/packs/UICommonPackage.h"
#include "engine/scene/Description.h"

void UICommonPackage::describe(Description<UICommonPackage>& d) { FIELDS(d, packageType, Package_Type_Key); }
