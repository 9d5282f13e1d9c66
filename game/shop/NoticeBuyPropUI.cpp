/*
 * Offers a number of one prop at a single price while the run is paused. Show opens the screen,
 * and setData stores the item, the number and the price row. The button and the purchase both take
 * their sum from total, so the figure shown and the one passed on for payment agree.
 */
#include "game/shop/NoticeBuyPropUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/shop/PriceFace.h"

static constexpr int TOP_UP = 70, LOG_PAGE = 14, LOG_PATH = 160;

// A prop without a row, an item or a price is turned away here, because setData and total use
// these without a null check.
void NoticeBuyPropUI::Show(int propId, int nums) {
    const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(propId);
    if (prop && prop->itemId != ItemID::None && PayManager::getConfig(prop->payConfigId))
        open(Depth::onTop())->setData(propId, nums);
}
void NoticeBuyPropUI::setData(int propId, int nums) {
    NimUIInterface::instance->setGameRunPause(true, this);
    const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(propId);
    const Item& item = ItemManager::instance->GetItem(prop->itemId);
    itemId = item.itemId;
    num = nums;
    payConfigId = prop->payConfigId;
    refresh();
    spLogo->setPicture(item.spriteName);
    labName->setText(item.name);
    labDesc->setText(item.description);
    labNums->setText(textOf("{}", nums));
}
void NoticeBuyPropUI::refresh() {
    if (!payConfigId)
        return;
    const PayConfigItem whole = total();
    face->show(&whole, "购 买");
}
// Gives back the pause that setData took, under the same owner.
void NoticeBuyPropUI::disabled() {
    if (NimUIInterface::instance)
        NimUIInterface::instance->setGameRunPause(false, this);
}

PayConfigItem NoticeBuyPropUI::total() const {
    const Row<PayConfigItem> each = PayManager::getConfig(payConfigId);
    const bool inCoins = each->priceInDiamond < 1;
    // Three pieces at 300 coins make 900 coins and 0 diamonds. The product is formed as long long,
    // so two large ints cannot overflow before withinInt sees it.
    const int price = withinInt((long long)num * (inCoins ? each->priceInCoin : each->priceInDiamond));
    return {.priceInCoin = inCoins ? price : 0, .priceInDiamond = inCoins ? 0 : price, .priceInLess = TOP_UP};
}
void NoticeBuyPropUI::Buy() {
    const PayConfigItem whole = total();
    // The props are handed over in the callback, before the screen closes.
    buy(&whole, {.afterTopUp = PurchasePolicy::OneMoreTry}, {PayReason::Buy, itemId, num, LOG_PAGE, PayPos(LOG_PATH)}, [this](Sale) {
        Tips::show("购买成功");
        ItemManager::instance->AddItem(itemId, num);
        OnClose();
    });
}

void NoticeBuyPropUI::describe(Description<NoticeBuyPropUI>& d) {
    CHILDREN(d, face, spLogo, labName, labDesc, labNums);
    MESSAGES(d, Buy);
}
