#pragma once
#include <vector>

struct NewYearReward {
    int id = 0, number = 0;  // so many of an item
};

// A pack that is offered before the fight with the holiday boss.
struct NewYearPurchaseMessage {
    std::vector<NewYearReward> packageRewards;
    int packagePrice = 0;           // diamonds
    int packageDiamondForLock = 0;  // so many are topped up for who is short
};
