/*
 * Turns price ids into a single price each, runs purchases and upgrades through the shared
 * purchase rule, and grants the goods once that rule reports a sale. Most paths look up the price,
 * save the intent through canPay and then call pay with a grant that changes the items and tells
 * the caller. The callback is called only on success: a refused purchase gives no call from here.
 */
#include "game/core/PayTools.h"
#include "engine/base/Logging.h"
#include "engine/base/Vec.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"

static constexpr int COIN_TOP_UPS[] = {10'000, 60'000, 150'000, 500'000};  // what the shop sells

// An item taken as a price is its own count, and a top-up brings the whole of it.
PayPrice::PayPrice(const Item& item) : itemId(item.itemId), payNum(item.Count()), lessBuyNum(item.Count()) {}

static PayPrice priceOf(PayType type, int itemId, int payNum, int lessBuyNum = 0) {
    PayPrice price;
    price.payType = type;
    price.itemId = itemId;
    price.payNum = payNum;
    price.lessBuyNum = lessBuyNum;
    return price;
}
// Picks the smallest amount that covers the wish: 10,000 stays 10,000, while 10,001 gives 60,000.
// Above 500,000 the largest is used, although it is less than wanted. The amounts must stay in
// ascending order.
static int coinTopUp(int wanted) {
    for (const int amount : COIN_TOP_UPS)
        if (wanted <= amount)
            return amount;
    return COIN_TOP_UPS[3];
}
// A row with several prices is reduced to one, in the order fragments, coins, diamonds, money. One
// with 50 diamonds or 10 fragments therefore costs 10 fragments here.
PayPrice PayTools::GetPrice(int priceId) {
    const Row<PayConfigItem> row = PayManager::getConfig(priceId);
    // An unknown id must differ from a row without prices: the first is marked as not for sale,
    // which canPay refuses, while the second gives a default price.
    if (!row) {
        PayPrice unknown;
        unknown.forSale = false;
        return unknown;
    }
    if (row->priceInFragment >= 1)
        return priceOf(PayType::Fragment, row->buyInFragmentId, row->priceInFragment);
    if (row->priceInCoin >= 1)
        return priceOf(PayType::Currency, ItemID::Coin, row->priceInCoin, coinTopUp(row->priceInLess));
    if (row->priceInDiamond >= 1)
        return priceOf(PayType::Currency, ItemID::Diamond, row->priceInDiamond, row->priceInLess);
    if (row->priceInMoney > 0)
        return priceOf(PayType::Money, 0, int(row->priceInMoney));
    return {};
}

// The purchase rule with exactly this price. `lessBuyNum` of it is topped up.
static Sale pay(const PayPrice& price, const PayLogInfo& intent, const Callback<Sale>& grant, const PurchasePolicy& policy = {.fragments = true}) {
    // The row is built anew with one kind of price, so the purchase rule can't choose another that
    // the table's row may have named.
    PayConfigItem row;
    row.priceInLess = price.lessBuyNum;
    // GetPrice cuts money to whole numbers, so 0.5 arrives as 0. Without the minimum of 1 the row
    // would have no price and count as free.
    if (price.payType == PayType::Money)
        row.priceInMoney = max(float(price.payNum), 1.0f);
    else if (price.payType == PayType::Currency && price.itemId == ItemID::Coin)
        row.priceInCoin = price.payNum;
    else if (price.payType == PayType::Currency && price.itemId == ItemID::Diamond)
        row.priceInDiamond = price.payNum;
    else {
        // Takes whatever is left, including a currency other than coins and diamonds: any item can
        // be the means of payment.
        row.buyInFragmentId = price.itemId;
        row.priceInFragment = price.payNum;
    }
    return buy(&row, policy, intent, grant);
}
// The intent is saved even if the purchase ends here.
static bool canPay(const PayPrice& price, const PayLogInfo& intent) {
    // Prices in fragments stop here, although pay could handle them. UpgradeMaxLevel calls pay
    // directly and so isn't bound by this.
    PayIntent::save(intent);
    return price.forSale && price.payType != PayType::Fragment;
}
static void logResult(int itemId, int num) { logDetail("result is true  cid is {}  num is {}", itemId, num); }

void PayTools::BuyItem(int itemId, int priceId, int num, PayPos pos, const CallBack_Void_B& callBack) {
    const PayPrice price = GetPrice(priceId);
    // Without an item, the caller must have saved an intent beforehand; that one is used again.
    // The goods are then up to the callback, as the grant below adds nothing.
    const PayLogInfo intent = itemId == ItemID::None ? PayIntent::current().last : PayLogInfo{PayReason::Buy, itemId, num, -1, pos};
    if (canPay(price, intent))
        pay(price, intent, [=](Sale) {
            // The lambda holds copies, the callback included, so it doesn't depend on the caller's
            // arguments still existing.
            logResult(itemId, num);
            if (itemId != ItemID::None)
                ItemManager::instance->AddItem(itemId, num);
            callBack(true);
        });
}

static void raiseTo(int itemId, int level, const CallBack_Void_B& callBack) {
    logResult(itemId, level);
    ItemManager::instance->UpgradeItemTo(itemId, level);
    callBack(true);
}
// A player who lacks the item and pays in coins or diamonds gets the item, too. A top-up brings the price itself, and what is spent then
// counts as a hero's upgrade, whatever is raised.
static void upgrade(int itemId, PayPrice price, int targetLevel, PayLogInfo intent, const CallBack_Void_B& callBack) {
    price.lessBuyNum = price.payNum;
    const auto raise = [=](Sale sale) {
        // The item is added before its level is raised. After a sale for money it isn't added,
        // even if the player lacks it.
        if (sale != Sale::Money && !ItemManager::instance->owns(itemId))
            ItemManager::instance->AddItem(itemId, 1);
        raiseTo(itemId, targetLevel, callBack);
    };
    // The first attempt is told not to try again by itself after a top-up. It reports ToppedUp
    // instead, and the second call below spends what came in. Any other result ends the upgrade
    // here, so nothing is charged twice.
    if (pay(price, intent, raise, {.fragments = true, .afterTopUp = PurchasePolicy::NoMoreTry}) != Sale::ToppedUp)
        return;
    // Changes only this function's copy; the intent that canPay saved keeps its reason.
    intent.type = PayReason::Upgrade_Role;
    pay(price, intent, raise);
}
void PayTools::UpgradeItem(int itemId, const PayPrice& price, int targetLevel, PayPos pos, const CallBack_Void_B& callBack, PayReason reason) {
    const PayLogInfo intent{reason, itemId, targetLevel, -1, pos};
    if (canPay(price, intent))
        upgrade(itemId, price, targetLevel, intent, callBack);
}
void PayTools::UpgradeItem(int itemId, int priceId, int targetLevel, PayPos pos, const CallBack_Void_B& callBack) {
    const PayPrice price = GetPrice(priceId);
    const PayLogInfo intent{PayReason::Upgrade_Role, itemId, targetLevel, -1, pos};
    // The price is never charged, but its id must exist: an unknown one falls through to canPay,
    // which refuses it.
    if (itemId == ItemID::Role1 && targetLevel == 2 && price.forSale) {  // the first hero's first step is a present
        PayIntent::save(intent);
        raiseTo(itemId, targetLevel, callBack);
    } else if (canPay(price, intent))
        upgrade(itemId, price, targetLevel, intent, callBack);
}
void PayTools::UpgradeMaxLevel(int itemId, int maxLevel, int priceId, const CallBack_Void_B& callBack) {
    // canPay isn't asked here, so this check is what keeps an unknown price id from reaching pay.
    // The level is raised without adding the item, and the last saved intent is what the purchase
    // carries.
    if (PayManager::getConfig(priceId))  // it leaves no intent of its own
        pay(GetPrice(priceId), PayIntent::current().last, [=](Sale) { raiseTo(itemId, maxLevel, callBack); });
}
void PayTools::UpgradeMaxItem(int itemId, int priceId, int targetLevel, PayPos pos, const CallBack_Void_B& callBack) {
    const PayPrice price = GetPrice(priceId);
    // Covers seven ids, both ends included. For these the intent names one level more than is
    // granted: with a target of 5 it says 6, while upgrade still raises to 5.
    const bool weapon = itemId >= ItemID::WeaponStart && itemId <= ItemID::WeaponStart + 6;
    const PayLogInfo intent{PayReason::Upgrade_Role, itemId, targetLevel + int(weapon), -1, pos};
    if (canPay(price, intent))
        upgrade(itemId, price, targetLevel, intent, callBack);
}

void PayTools::AddItems(const std::vector<ItemStack>& items) {
    std::string text;
    // An item listed twice is added twice and gets two lines. Each line has the form name+count,
    // and all are shown as one tip after everything has been added.
    for (const ItemStack& stack : items) {
        ItemManager::instance->AddItem(stack.itemId, stack.count);
        text += textOf("{}+{}\n", ItemManager::instance->GetItem(stack.itemId).name, stack.count);
    }
    Tips::show(text);
}
