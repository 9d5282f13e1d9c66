#include "game/shop/gifts/DoubleGiftBoxUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/PlayerUtils.h"
#include "game/core/StrayTaps.h"
#include "game/core/Tips.h"
#include "game/shop/gifts/GiftRow.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/ui/kit/RowList.h"

static constexpr int DEPTH = 2000;
static constexpr int FREE_COINS = 100, FREE_DIAMONDS = 1;

static std::vector<ItemStack> freePack() { return {{ItemID::Coin, FREE_COINS}, {ItemID::Diamond, FREE_DIAMONDS}}; }
static std::vector<BigGiftsItem> warriorGift() { return UIBigGiftsManager::current().otherItems(BigGiftsOtherConfig::DoubleGiftBox); }

void DoubleGiftBoxUI::Show(GiftPushPageId pageId, bool isNextGift, bool isCurrentFree, bool isLast) {
    if (const Ref<DoubleGiftBoxUI> box = open(max(DEPTH, Depth::onTop())))
        box->ShowPage(pageId, isNextGift, isCurrentFree, isLast);
}
void DoubleGiftBoxUI::refresh() { labPrice->setText(textOf("花费{:g}元立即购买勇士礼包", MoneyOffer::yuan(MoneyOffer::WarriorGift))); }
void DoubleGiftBoxUI::ShowPage(GiftPushPageId pageId, bool isNextGift, bool isFree, bool isLast) {
    mPageId = pageId;
    mIsNextGift = isNextGift;
    isCurrentFree = isFree;
    mIsLast = isLast;
    btnClose->setActive(!isFree);
    rlFreeReward->setActive(isFree);
    rlGiftReward->setActive(!isFree);
    gift->setPicture(isLast ? "gift_green" : "gift_large");  // else the second free box would look like one that wasn't taken
    labPage->setText(isLast ? "2/2" : isNextGift ? "" : "1/2");
    labPrice->node().setActive(!isFree);
    labTital->setText(isFree ? "免费礼包" : "勇士礼包");
    labBtn->setText("立即获得");
    showGiftRow(*contents, isFree ? freePack() : warriorGift());
    content->restart();
}

void DoubleGiftBoxUI::OnClickBuy() { isCurrentFree ? takeFreePack() : sellWarriorGift(); }

// A free page has no close button, and the back key must not throw its pack away.
void DoubleGiftBoxUI::OnClose() { isCurrentFree ? takeFreePack() : close(); }
void DoubleGiftBoxUI::takeFreePack() {
    ItemManager& items = ItemManager::current();
    Goods::add(freePack());
    Tips::show(textOf("获取{} x{}\n获取{} x{}", items.GetItem(ItemID::Coin).name, FREE_COINS, items.GetItem(ItemID::Diamond).name, FREE_DIAMONDS));
    if (mIsLast)
        return close();
    StrayTaps::ignoreHere();  // the next page may sell something
    ShowPage(mPageId, false, !mIsNextGift, true);
}
void DoubleGiftBoxUI::sellWarriorGift() {
    MoneyOffer::sell(MoneyOffer::WarriorGift, PayPos::大礼包界面, [] {
        PlayerUtils::Save(DoubleGiftBoxManager::giftTag, 1);
        Goods::giveWarriorGift(warriorGift());
        close();
    });
}

void DoubleGiftBoxUI::describe(Description<DoubleGiftBoxUI>& d) {
    CHILDREN(d, btnClose, rlFreeReward, rlGiftReward, gift, labPage, labPrice, labBtn, labTital, contents, content);
    MESSAGES(d, OnClickBuy);
}
