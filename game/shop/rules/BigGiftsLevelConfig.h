#pragma once
#include <string>
template <class T> class Description;

// The contents of the warrior gift when it is offered after a won level, from the table "BigGiftsLevelConfigList".
struct BigGiftsLevelConfig {
    int levelid = 0;              // the level's number on the map
    std::string afterLevelItems;  // "2_5000,1_30": item and count
    static void describe(Description<BigGiftsLevelConfig>& d);
};
