#pragma once
#include "engine/base/Vec.h"
#include "game/core/ItemManager.h"

template <class T> class Description;

// What the money tree yields at one stage of its growth. The screen's layout lists the stages.
struct TreeStage {
    // A critical hit multiplies the coins. A multiplier of 0 is none.
    struct Crit {
        int multiplier = 0;
        int least = 0, above = 0;  // the range of the coins that it multiplies, from the second stage on
    };

    int growthValue = 0;              // the power at which the stage is reached
    Vec2 allCollectedCoinNum;         // coins of one shake, from and to
    std::string allCollectedRewards;  // "1040-1,3-2": items of one shake
    Vec2 dropGoldNums;                // coins that are seen to fall, from and below
    Vec3 dropVectorFix;               // where they start
    std::string CritProbability;      // "0-0,80-2": from above each threshold of a roll of 1 to 100 on, that multiplier
    std::string CritBase;             // "0-0,100-200": a range for each of them

    int rollCoins() const;
    std::vector<ItemStack> items() const;  // without those that the item table lacks
    Crit critFor(int roll) const;
    static void describe(Description<TreeStage>& d);
};
