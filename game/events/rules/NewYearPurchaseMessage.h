#pragma once
#include <string>
#include <vector>

class Item;
template <class T> class Description;

struct NewYearReward {
    int id = 0, number = 0;   // so many of an item
    bool showEffect = false;  // not read
    Item getItem() const;     // a copy with that count; the player's own item stays as it is
    static void describe(Description<NewYearReward>& d);
};

// What is offered during the fight with the holiday boss: a pack, and firecrackers by themselves. Prices are diamonds.
struct NewYearPurchaseMessage {
    std::vector<NewYearReward> packageRewards;
    int packagePrice = 0;
    int packageDiamondForLock = 0;  // so many are topped up for a player who is short
    std::string firecrackName{}, firecrackDesc{};
    int singleNumber = 0, singlePrice = 0, singleDiamondForLock = 0;

    // Grant what was paid for, show it in a tip and log it.
    void grantPack() const;
    void grantSingle() const;
    static void describe(Description<NewYearPurchaseMessage>& d);
};
