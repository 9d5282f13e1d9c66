#pragma once
#include "engine/data/Table.h"
template <class T> class Description;

// One price. Other tables hold its id, never a price of their own. A row may name several prices; who
// sells decides which counts. One without any is free.
struct PayConfigItem {
    int id = 0;
    std::string desc = "desc";                     // for the table's authors
    int priceInCoin = 0, priceInDiamond = 0;
    float priceInMoney = 0;                        // yuan
    int buyInFragmentId = 0, priceInFragment = 0;
    int priceInLess = 0;                           // how much to top up when the player is short
    static void describe(Description<PayConfigItem>& d);
};

// The price table: "pay_config", or the variant of this edition's channel ("pay_config-v" and its symbol).
class PayConfigManager : public Current<PayConfigManager> {
public:
    PayConfigManager();
    ~PayConfigManager();
    static void Initialize();                      // finds the channel's variant; called at start, and when the server names another table
    static void useTable(const std::string& name); // if there is one of that name
    static Row<PayConfigItem> getPayConfig(int configId);
private:
    struct Inner;
    Inner* const inner;
};
// The same, as screens know it.
struct PayManager {
    static Row<PayConfigItem> getConfig(int id) { return PayConfigManager::getPayConfig(id); }
};
