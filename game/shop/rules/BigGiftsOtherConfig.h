#pragma once
#include "game/core/ItemManager.h"

using BigGiftsItem = ItemStack;  // one entry of a gift pack

// The contents of a gift pack at one place, from the table "BigGiftsOtherConfigList".
struct BigGiftsOtherConfig {
    // The other types are show positions of the warrior gift.
    static constexpr int FreshMan = 0, DoubleGiftBox = 4, Delivered = 5;

    int type = 0;
    std::string Items;  // "2_5000,1_30": item and count
    static void describe(Description<BigGiftsOtherConfig>& d);
};
