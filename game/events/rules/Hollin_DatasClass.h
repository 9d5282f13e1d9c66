#pragma once
#include <string>
template <class T> class Description;

// An activity of the partner edition, from the table "Hollin_Activity_Config".
struct Hollin_DatasClass {
    int id = 0;  // 1 a gift each day, 2 the dungeon, 3 the chain of levels, 4 eggs
    std::string activityName, spriteName;
    std::string rewardStr;      // ids of "DropConfig"; for the dungeon one item
    std::string rewardRateStr;  // the chance of each, in percent
    std::string rewardDescStr;  // of the gift: a label for each drop; those with one label are one group
    std::string descUp, descDown;
    static void describe(Description<Hollin_DatasClass>& d);
};
