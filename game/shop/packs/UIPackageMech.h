#pragma once
#include "game/shop/packs/UIPackageBase.h"
#include "game/shop/rules/Goods.h"

// Sells the mech in the menus. It closes by itself once the player owns it.
class UIPackageMech : public GameScreen<UIPackageMech, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackageMech";

    static void Show();
    static Item& s_item() { return ItemManager::instance->GetItem(Goods::MECH); }
    bool isGet() const override { return s_item().Count() > 0; }
    void Refresh() override;
    void RefreshModel();
    static void describe(Description<UIPackageMech>& d);

private:
    void grantGoods() override { Goods::ownMech(); }
    Ref<Node> m_transformParent, m_objectModel;
};
