#include "game/shop/store/ShopItemSc.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemID.h"
#include "game/facade/DataController.h"
#include "game/shop/ShopUI.h"

void ShopItemSc::Initialize(const ShopItem& item) {
    bindItem = item;
    const bool special = item.type != ShopItem::NORMAL;
    spLogo->setPicture(item.spriteName, DataController::GetAtlasByName(item.spriteName));
    card->setPicture(special ? "panel_purple" : item.itemID == ItemID::Coin ? "panel_gold" : "panel_blue");
    tag->setActive(special);
    labName->setText(item.name);
    labButton->setText(textOf("{:g}元", item.money));
}
void ShopItemSc::OnClick() {
    if (!node().parent()->component<PositionTween>()->on())
        ShopUI::instance->OnClick(bindItem);
}

void ShopItemSc::describe(Description<ShopItemSc>& d) {
    CHILDREN(d, spLogo, card, labName, labButton, tag);
    MESSAGES(d, OnClick);
}
