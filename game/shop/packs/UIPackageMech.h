#pragma once
#include "game/shop/packs/UIPackageBase.h"
#include "game/shop/rules/Goods.h"

// Sells the mech.
class UIPackageMech : public GameScreen<UIPackageMech, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackageMech";

    static Item& s_item() { return ItemManager::instance->GetItem(Goods::MECH); }
    static void Show() { open(Depth::onTop(GAP)); }
    static void describe(Description<UIPackageMech>& d);
};
