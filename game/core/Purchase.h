#pragma once
#include "engine/data/Table.h"
#include "game/core/Callback.h"
#include "game/core/ItemID.h"
#include "game/core/PayLogInfo.h"
struct PayConfigItem;

// How a purchase ended. The first four are sales; `grant` learns which one it is.
enum class Sale {
    Fragments,
    Currency,
    Money,
    Free,
    ToppedUp,  // the player was short, has more now, and may tap again
    Short,     // the player is short, and no top-up would help
    Refused,   // it costs money, which the setting `payments` or the rule refuses
    NoPrice,
    NoGoods
};
constexpr bool sold(Sale sale) { return sale <= Sale::Free; }

// What one screen's purchases do differently from another's. Coins are charged where the row has a
// price in coins, else diamonds; a price in money is for a player who can't pay that.
struct PurchasePolicy {
    bool fragments = false;  // a price in fragments is tried first; else it is not looked at
    bool money = true;       // sells for money, too; else a row with a price in money is never topped up for
    bool moneyPaid = false;  // a price in money counts as paid already
    bool free = true;        // a row without any price gives the goods for nothing
    bool tips = false;       // "金币不足" or "钻石不足" before a top-up
    enum { UntilPaid, OneMoreTry, NoMoreTry } afterTopUp = UntilPaid;
    // How much of the currency is added for a player who lacks `missing` of it; below 1: none, and the purchase ends.
    int (*topUp)(const PayConfigItem& price, int itemId, int missing) = rowsTopUp;

    static int rowsTopUp(const PayConfigItem& price, int itemId, int missing);   // the row's priceInLess
    static int rowsOrPack(const PayConfigItem& price, int itemId, int missing);  // the same, or else 70 or 180: the small packs of the shop
    template <int coins, int diamonds> static int fixedTopUp(const PayConfigItem&, int itemId, int) {
        return itemId == ItemID::Coin ? coins : diamonds;
    }
};

// The one way to buy something. Leaves the spend intent, takes the price, tops up where the policy
// says so, and calls `grant` at most once, in the same frame as the payment: a kill loses both or
// neither. Find the goods first: without a `grant` nothing is spent.
//
//     static const PurchasePolicy HERO = {.free = false, .tips = true, .topUp = PurchasePolicy::fixedTopUp<30000, 70>};
//     buy(PayManager::getConfig(row->payConfigId), HERO, {PayReason::Buy, hero, 1, 1, PayPos::选人界面},
//         [=](Sale) { ItemManager::instance->AddItem(hero, 1); });
Sale buy(Row<PayConfigItem> price, const PurchasePolicy& policy, const PayLogInfo& intent, const Callback<Sale>& grant);
// Whether buy() would sell now, without a top-up and without asking for money.
bool canPayAtOnce(Row<PayConfigItem> price, const PurchasePolicy& policy);
