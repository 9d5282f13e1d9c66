#include "game/shop/store/PropShopItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/shop/PropShopUI.h"

void PropShopItemUI::Initialize(const PropShopItem& item) {
    bindItem = item;
    const Item& prop = ItemManager::instance->GetItem(item.itemId);
    labName->setText(prop.name);
    labDesc->setText(prop.description);
    spLogo->setPicture(prop.spriteName);
    Refresh();
}
void PropShopItemUI::Refresh() {
    labNums->setText(textOf("{}", bindItem.itemId == ItemID::None ? 0 : ItemManager::instance->count(bindItem.itemId)));
    const Row<PayConfigItem> price = PayManager::getConfig(bindItem.payConfigId);
    const bool coins = price && price->priceInCoin > 0, diamonds = price && price->priceInDiamond > 0;
    spCurrencyLogo->node().setActive(coins || diamonds);
    spCurrencyLogo->setPicture(coins ? "coin" : "demon");
    if (coins || diamonds)
        labPrice->setText(textOf("{}", coins ? price->priceInCoin : price->priceInDiamond));
    else if (price && price->priceInMoney > 0)
        labPrice->setText(textOf("{:g}元", price->priceInMoney));
}
void PropShopItemUI::OnBuy() { PropShopUI::OnBuyItem(bindItem, false); }

void PropShopItemUI::describe(Description<PropShopItemUI>& d) {
    CHILDREN(d, labName, labDesc, labNums, labPrice, spLogo, spCurrencyLogo);
    MESSAGES(d, OnBuy);
}
