/*
 * Shows two packs of stars, sells the selected one and adds its stars to the player's items. Show
 * opens the panel on the right pack; RefreshPage fills in gains and prices, and OnClickBuyStar
 * picks the way of paying. The sales that deliver stars end in grant, which also renews the tip
 * about the train level. At the top level that tip closes the panel, and closing tells the main
 * panel to check what has been unlocked.
 */
#include "game/growth/UIGrowLineBuyRmbStarPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/PayTools.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include "game/facade/DataController.h"
#include "game/growth/GrowLineMainPanel.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/ServerData.h"
#include "game/shop/PriceTag.h"
#include "game/shop/PriceWords.h"
#include "game/shop/rules/MoneyOffer.h"

using Line = GrowLineDataManager;
static constexpr int DEPTH = 3500;
static constexpr int CHEAP_STARS = 5, STARS_OF_TIP = 40;
// Both are keys in the player's saved data. Under a new name for the first, the cheap pack would
// be offered again to players who have had it.
static constexpr const char *KEY_CHEAP_TAKEN = "HasBuyCheapRmbStar", *KEY_BOUGHT_FOR_COINS = "HasBuyCoinStar";
static constexpr PayPos PAGE{70};  // in the spending log

void UIGrowLineBuyRmbStarPanel::Show() {
    UIGrowLineBuyRmbStarPanel& panel = *open(DEPTH);
    panel.select(RIGHT);
    panel.RefreshTrainLevelTip();
}

void UIGrowLineBuyRmbStarPanel::select(Pack pack) {
    index = pack;
    LeftBoard->setActive(pack == LEFT);
    RightBoard->setActive(pack == RIGHT);
}

// Asked when the page is drawn and again when the player buys. Without a word from the server the
// answer is no.
bool UIGrowLineBuyRmbStarPanel::offersCheapPack() const {
    return !DataController::IsIos() && PlayerUtils::GetInt(KEY_CHEAP_TAKEN) == 0 && !DeviceServices::isDalvoCard()
           && ServerData::GetBoolParam("ShowCheapRmbStar", false);
}

static std::string gainOf(int stars) { return textOf("+{}经验", Line::GetExpNumByBoughtStarNum(stars)); }

void UIGrowLineBuyRmbStarPanel::RefreshPage() {
    // The order in the described list is that of Pack, coins first. With fewer than two entries,
    // at() throws here.
    const RmbStarPayItem &left = BuyItemList.at(LEFT), &right = BuyItemList.at(RIGHT);
    const Row<PayConfigItem> leftPrice = PayManager::getConfig(left.payConfigId);
    const bool cheap = offersCheapPack();
    buttonLabel->setText(DataController::NeedChangeSummonToUnLock() ? "购 买" : "获 得");
    RightCheapRmbObj->setActive(cheap);
    RightHighRmbObj->setActive(!cheap);
    leftGain->setText(gainOf(left.GiveRmbStarNum));
    // The cheap pack has no entry in the list: its stars are the constant above and its price is
    // the described cheapYuan.
    rightGain->setText(gainOf(cheap ? CHEAP_STARS : right.GiveRmbStarNum));
    const int coins = leftPrice ? leftPrice->priceInCoin : 0;
    LeftCoinCostLabel->setText(textOf("{}", coins));
    LeftCoinCostLabel->colour = PriceTag::colourOf(ItemID::Coin, coins);
    RightRmbCostLabel->setText(DataController::IsIos() ? priceWords(PayManager::getConfig(right.payConfigId))
                                                       : textOf("{:g}元", cheap ? cheapYuan : MoneyOffer::yuan(right.payConfigId)));
}

// Previews the level that 40 more bought stars would bring. These are added to the bought stars
// and not to those won in levels, because the two kinds turn into experience by different rules.
void UIGrowLineBuyRmbStarPanel::RefreshTrainLevelTip() {
    const Line& line = Line::current();
    tipWords->setText(textOf("再得{}经验，训练等级可达", Line::GetExpNumByBoughtStarNum(STARS_OF_TIP)));
    LabelUpGradeTip->setText(textOf("{}", line.GetTrainLevelByStarNum(ModelLevel_Interface::GetGameStars(), line.GetRmbStarNum() + STARS_OF_TIP)));
    // The level is worked out from the stars owned, so after a purchase this already sees the new
    // ones.
    if (line.GetTrainLevel() >= Line::TRAIN_ITEM_SIZE)
        OnClickClose();
}

// The left pack goes through the screen's own buy, for coins. For the right one iOS uses its store
// entry; elsewhere the cheap offer comes before the ordinary price, as in RefreshPage. The two
// tests must agree, or the player would be sold something other than what is shown.
void UIGrowLineBuyRmbStarPanel::OnClickBuyStar() {
    const RmbStarPayItem pack = BuyItemList.at(index);
    const PayLogInfo intent{PayReason::Buy, index == LEFT ? int(ItemID::Coin) : Line::RmbStarItemId, -1, -1, PAGE};
    if (index == LEFT)
        buy(PayManager::getConfig(pack.payConfigId), {}, intent, [&](Sale) {
            PlayerUtils::Save(KEY_BOUGHT_FOR_COINS, 1);
            grant(pack.GiveRmbStarNum);
        });
    else if (DataController::IsIos()) {
        PayIntent::save(intent);
        PayTools::BuyItem(ItemID::None, pack.payConfigId, 0, PAGE, [&](bool) { grant(pack.GiveRmbStarNum); });
    } else if (offersCheapPack())
        MoneyOffer::sellAt(cheapYuan, intent, [this] {
            // Marks the offer as taken before the stars are granted, so offersCheapPack answers no
            // from here on.
            PlayerUtils::Save(KEY_CHEAP_TAKEN, 1);
            grant(CHEAP_STARS);
        });
    else
        MoneyOffer::sellAt(MoneyOffer::yuan(pack.payConfigId), intent, [&] { grant(pack.GiveRmbStarNum); });
}

void UIGrowLineBuyRmbStarPanel::grant(int stars) {
    // Only the stars are stored. Experience and train level are worked out from their number
    // whenever they are needed, so nothing else has to be updated.
    ItemManager::instance->AddItem(Line::RmbStarItemId, stars);
    Tips::show(textOf("恭喜获得{}经验！", Line::GetExpNumByBoughtStarNum(stars)));
    RefreshTrainLevelTip();
}

void UIGrowLineBuyRmbStarPanel::OnClickClose() {
    close();
    // The panel can also be closed while no training screen exists.
    if (GrowLineMainPanel::instance)
        GrowLineMainPanel::instance->ShowCheckGrowValueStatus();
}

void RmbStarPayItem::describe(Description<RmbStarPayItem>& d) { FIELDS(d, payConfigId, GiveRmbStarNum); }
void UIGrowLineBuyRmbStarPanel::describe(Description<UIGrowLineBuyRmbStarPanel>& d) {
    FIELDS(d, cheapYuan).field("pack", &UIGrowLineBuyRmbStarPanel::BuyItemList);
    CHILDREN(d, LeftBoard, RightBoard, RightCheapRmbObj, RightHighRmbObj, LeftCoinCostLabel, RightRmbCostLabel, leftGain, rightGain, buttonLabel,
             tipWords, LabelUpGradeTip);
    MESSAGES(d, OnClickLeftItem, OnClickRightItem, OnClickBuyStar, OnClickClose);
}
