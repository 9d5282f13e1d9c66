#pragma once
#include "engine/base/Current.h"
#include "game/core/ItemManager.h"

// Rewards that are paid for or earned now but handed out later, when a wheel has stopped or a chest is open. Add one in
// the frame that takes the price or marks the reward as taken; then it survives a kill.
//
//     const int prize = PendingRewards::add("wheel", {{ItemID::Coin, 500}});     // with the payment
//     PendingRewards::collect(prize);                                            // when the wheel has stopped
//
// The next start hands out what was never collected.
class PendingRewards : public Current<PendingRewards> {
public:
    PendingRewards();
    static int add(std::string_view source, const std::vector<ItemStack>& items);  // returns its number, which is above 0
    static bool collect(int reward);                                               // grants and removes it; false if it was collected before
    static void collectAll();                                                      // at the start, once all tables are there
private:
    struct Reward {
        int number;
        std::string source;
        std::vector<ItemStack> items;
    };
    void save() const;
    std::vector<Reward> rewards;
    int lastNumber = 0;
};
