#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/SlidePanel.h"
#include "game/ui/GameScreen.h"

// The older shop: diamonds for money, and coins for diamonds.
class UIGameRunShop : public GameScreen<UIGameRunShop, SlidePanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameRunShopPanel;
    enum class Origin { None, heropanel, runToolspanel, AdsPanel };  // where closing leads
    static void Show(Origin from);

    void buyStone20() { buy(0); }
    void buyStone80() { buy(1); }
    void buyStone120() { buy(2); }
    void buyStone240() { buy(3); }
    void buyCoins2000() { buy(4); }
    void buyCoins6000() { buy(5); }

    void onClose() { SlidePanel::OnClose(); }
    void OnClose() override { onClose(); }
    void FlushAll() override;
    static void describe(Description<UIGameRunShop>& d);

private:
    void buy(int pack);
    void closed() override;

    Ref<Node> packs;
    Origin comefromWhere = Origin::None;
};
