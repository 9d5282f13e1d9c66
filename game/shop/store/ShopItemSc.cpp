#include "game/shop/store/ShopItemSc.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemID.h"
#include "game/facade/DataController.h"
#include "game/shop/ShopUI.h"

static constexpr Colour ON_GOLD{0.43f, 0.2f, 0.02f};  // the light card

void ShopItemSc::Initialize(const ShopItem& item) {
    bindItem = item;
    const bool special = item.type != ShopItem::NORMAL, coins = !special && item.itemID == ItemID::Coin;
    spLogo->setPicture(item.spriteName, DataController::GetAtlasByName(item.spriteName));
    card->setPicture(special ? "panel_purple" : coins ? "panel_gold" : "panel_blue");
    tag->setActive(special);
    labName->setText(item.name);
    labName->colour = coins ? ON_GOLD : Colour{};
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
