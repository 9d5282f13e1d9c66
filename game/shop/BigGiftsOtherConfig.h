#pragma once
#include <string>
template <class T> class Description;

// What the warrior pack holds where it is offered, from the table "BigGiftsOtherConfigList".
struct BigGiftsOtherConfig {
    int type = 0;       // the place of the offer
    std::string Items;  // "2_5000,1_30": item and count
    static void describe(Description<BigGiftsOtherConfig>& d);
};
