#pragma once
#include "game/core/Ids.h"
struct WeaponEnchantInfo;

// The rules of enchanting: what a touch costs, and what it does to a stage.
struct WeaponEnchanting {
    static constexpr int STAGES = 3;
    static constexpr int Enchant_ValueMaxList[STAGES] = {500, 400, 300};  // the value at which each stage is done

    static int maxOf(int stage);
    static int GetCostFragmentNum(int stage, int value);
    static int highestFullStage(WeaponId weapon);  // -1 if none is full
    // Raises the stage that `info` works on, in the item store and in `info`. True if the stage is done now.
    static bool addValue(WeaponEnchantInfo& info, int value);
};
