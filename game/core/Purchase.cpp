#include "game/core/Purchase.h"
#include "engine/base/Vec.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/Payments.h"
#include "game/core/Tips.h"

int PurchasePolicy::rowsTopUp(const PayConfigItem& price, int, int) { return price.priceInLess; }
int PurchasePolicy::rowsOrPack(const PayConfigItem& price, int, int missing) {
    return price.priceInLess > 0 ? price.priceInLess : missing <= 70 ? 70 : 180;
}

namespace {
// What is charged of one item; none when the row has no such price.
struct Charge {
    int itemId = ItemID::None, count = 0;
    explicit operator bool() const { return count > 0; }
    bool take() const { return ItemManager::instance->UseItem(itemId, count); }
    int missing() const { return withinInt((long long)count - ItemManager::instance->count(itemId)); }
};
}  // namespace
static Charge inFragments(const PayConfigItem& price) {
    return price.buyInFragmentId > 0 ? Charge{price.buyInFragmentId, price.priceInFragment} : Charge{};
}
static Charge inCurrency(const PayConfigItem& price) {
    return price.priceInCoin > 0 ? Charge{ItemID::Coin, price.priceInCoin} : Charge{ItemID::Diamond, price.priceInDiamond};
}

// Hands over what was paid for. When that fails, the payment goes back.
static Sale handOver(Sale sale, const Charge& paid, const Callback<Sale>& grant) {
    try {
        grant(sale);
    } catch (...) {
        if (paid)
            ItemManager::instance->AddItem(paid.itemId, paid.count);
        throw;
    }
    return sale;
}

static const char* shortOf(const Charge& charge) { return charge.itemId == ItemID::Coin ? "金币不足" : "钻石不足"; }

// As many top-ups as the player would have to tap for, in one: 0 when none would help.
static int topUpFor(const PayConfigItem& price, const PurchasePolicy& policy, const Charge& charge) {
    const int missing = charge.missing();
    long long sum = 0;
    do {
        const long long left = missing - sum, amount = policy.topUp(price, charge.itemId, int(left));
        if (amount < 1)
            return 0;
        sum += amount * (policy.afterTopUp == PurchasePolicy::UntilPaid ? max(left / amount, 1ll) : 1);
    } while (policy.afterTopUp == PurchasePolicy::UntilPaid && sum < missing);
    return withinInt(sum);
}

static Sale topUpAndPay(const PayConfigItem& price, const PurchasePolicy& policy, const Charge& charge, const Callback<Sale>& grant) {
    const int amount = topUpFor(price, policy, charge);
    const bool granted = amount > 0 && Payments::topUp(charge.itemId, amount);
    if (policy.tips || !granted)
        Tips::show(shortOf(charge));
    if (!granted)
        return amount > 0 ? Sale::Refused : Sale::Short;
    if (policy.afterTopUp == PurchasePolicy::NoMoreTry || !charge.take())
        return Sale::ToppedUp;
    return handOver(Sale::Currency, charge, grant);
}

Sale buy(Row<PayConfigItem> row, const PurchasePolicy& policy, const PayLogInfo& intent, const Callback<Sale>& grant) {
    if (!row)
        return Sale::NoPrice;
    if (!grant)
        return Sale::NoGoods;
    const PayConfigItem price = *row;  // listeners of the payment may have the table read again
    PayIntent::save(intent);
    const Charge fragments = inFragments(price), currency = inCurrency(price);
    if (policy.fragments && fragments && fragments.take())
        return handOver(Sale::Fragments, fragments, grant);
    if (currency && currency.take())
        return handOver(Sale::Currency, currency, grant);
    if (price.priceInMoney > 0) {
        if (policy.moneyPaid || (policy.money && Payments::payMoney(price.priceInMoney)))
            return handOver(Sale::Money, {}, grant);
        if (policy.money)
            Tips::show(currency ? shortOf(currency) : Payments::REFUSED);
        return Sale::Refused;
    }
    if (currency)
        return topUpAndPay(price, policy, currency, grant);
    if (fragments)
        return policy.fragments ? Sale::Short : Sale::NoPrice;
    return policy.free ? handOver(Sale::Free, {}, grant) : Sale::NoPrice;
}

bool canPayAtOnce(Row<PayConfigItem> price, const PurchasePolicy& policy) {
    if (!price)
        return false;
    const Charge fragments = inFragments(*price), currency = inCurrency(*price);
    if ((policy.fragments && fragments && fragments.missing() <= 0) || (currency && currency.missing() <= 0))
        return true;
    return price->priceInMoney > 0 ? policy.moneyPaid : !fragments && !currency && policy.free;
}
