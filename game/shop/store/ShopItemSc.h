#pragma once
#include "engine/scene/Component.h"
#include "game/shop/store/ShopItem.h"
class Label;
class Sprite;

// The card of one offer in the shop (screens/shop/parts/shop_item and shop_item_wide).
class ShopItemSc : public Component {
public:
    ShopItem bindItem;

    void Initialize(const ShopItem& item);
    void OnClick();  // ignored while its page slides
    static void describe(Description<ShopItemSc>& d);

private:
    Ref<Sprite> spLogo, card;
    Ref<Label> labName, labButton;
    Ref<Node> tag;
};
