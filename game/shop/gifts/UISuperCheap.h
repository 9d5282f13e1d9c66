#pragma once
#include "game/shop/rules/Goods.h"
#include "game/ui/GameScreen.h"
class Label;

// Sells the super cheap pack, once to each player.
class UISuperCheap : public GameScreen<UISuperCheap> {
public:
    static constexpr const char* Name = "UISuperCheap";

    static void Show() { open(Depth::onTop()); }
    static bool isCanBuyPackage() { return Goods::canBuySuperCheap(); }
    void OnBuy();
    void OnClose() override { hide(); }

    void refresh() override;
    static void describe(Description<UISuperCheap>& d);

private:
    Ref<Label> labBuy;
};
