#pragma once
#include "game/core/Callback.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"

enum class PayType { Currency, Fragment, Money };

// A row of the price table as one payment: its first price of fragments, coins, diamonds, money.
struct PayPrice {
    PayType payType = PayType::Currency;
    int itemId = 0, payNum = 0;  // what pays, and how many; 0 for money and for nothing
    int lessBuyNum = 0;          // how much to top up
    std::string payTag;
    bool forSale = true;                  // false: the price table has no such row, so nothing can be bought
    PayPrice() = default;                 // free
    explicit PayPrice(const Item& item);  // the count of this item
};

// Purchases of plain items and levels at a price id. The callback comes with true once all is paid and
// granted, and never with false.
struct PayTools {
    static PayPrice GetPrice(int priceId);
    // With item 0 it only charges the price: the caller records the spend intent before, and grants in the callback.
    static void BuyItem(int itemId, int priceId, int num, PayPos pos, const CallBack_Void_B& callBack);
    static void UpgradeItem(int itemId, int priceId, int targetLevel, PayPos pos, const CallBack_Void_B& callBack);
    static void UpgradeItem(int itemId, const PayPrice& pay, int targetLevel, PayPos pos, const CallBack_Void_B& callBack, PayReason reason);
    static void UpgradeMaxLevel(int itemId, int maxLevel, int priceId, const CallBack_Void_B& callBack);
    static void UpgradeMaxItem(int itemId, int priceId, int targetLevel, PayPos pos, const CallBack_Void_B& callBack);
    static void AddItems(const std::vector<ItemStack>& items);  // grants them, and shows them in one tip
};
