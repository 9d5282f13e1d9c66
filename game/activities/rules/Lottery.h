#pragma once
#include "engine/data/Table.h"

template <class T> class Description;
struct PayConfigItem;

// One slot of the activity centre's wheel, from the table "lottery".
struct LotteryItem {
    int itemId = 0, nums = 0;
    float rate = 0;  // percent
    static void describe(Description<LotteryItem>& d);
};

// The prizes, the odds and the price of the activity centre's wheel.
class Lottery {
public:
    static constexpr int SLOTS = 12, PRICE = 2000;  // in coins; its row in design/make_prices.py must say the same

    Lottery();
    const std::vector<LotteryItem>& prizes() const;  // always twelve: a table of another length gives way to the built-in list
    bool usesTable() const;
    std::vector<float> odds() const;                              // the server's, if it has sent enough of them
    static int slotOf(int roll, const std::vector<float>& odds);  // for a roll of 0 to 99
    int CalculateAward() const;
    std::string oddsText() const;  // for the player

    static Row<PayConfigItem> ticketPrice();
    // Takes a free VIP draw, else a ticket, else coins. A player who is short is topped up once.
    static bool pay(bool mayTopUp = true);

    Table<LotteryItem> rewardItems;
};
