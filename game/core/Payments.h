#pragma once
#include "engine/base/Current.h"

// Everything that would cost real money goes through here: top-ups of coins and diamonds, and prices in yuan. The setting
// `payments` decides: "grant" gives it at once, "refuse" never does. Callers must handle both.
class Payments : public Current<Payments> {
public:
    static constexpr const char* REFUSED = "暂不支持充值";  // what the player is told when no money is taken

    static bool accepted();                    // whether money is taken at all
    static bool topUp(int itemId, int count);  // true: the items were added
    static bool payMoney(float yuan);          // true: paid, so grant the goods in this frame
    static bool hasEverPaid();                 // whether a price in money was ever paid
    double yuanPaid = 0;                       // since the program's start
};
