#pragma once
#include "engine/scene/Component.h"
#include "game/run_screens/rules/PropShopItem.h"
class Label;
class Sprite;

// One prop in the prop shop (screens/shop/parts/prop_row): what it does, how many the player has, and its price.
class PropShopItemUI : public Component {
public:
    void Initialize(const PropShopItem& item);
    void Refresh();  // the count and the price
    void OnBuy();
    static void describe(Description<PropShopItemUI>& d);

private:
    PropShopItem bindItem;
    Ref<Label> labName, labDesc, labNums, labPrice;
    Ref<Sprite> spLogo, spCurrencyLogo;
};
