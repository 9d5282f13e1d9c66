#pragma once
#include "engine/data/Table.h"
#include <string>
template <class T> class Description;

// One price. Other tables hold its id, never a price of their own. A row may name several prices; who
// sells decides which counts. One without any is free.
struct PayConfigItem {
    int id = 0;
    std::string desc = "desc";  // for the table's authors
    int priceInCoin = 0, priceInDiamond = 0;
    float priceInMoney = 0;  // yuan
    int buyInFragmentId = 0, priceInFragment = 0;
    int priceInLess = 0;  // how much to top up when the player is short
    static void describe(Description<PayConfigItem>& d);
};
