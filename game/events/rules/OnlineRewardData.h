#pragma once
#include "game/core/ItemManager.h"

template <class T> class Description;

// One online reward of the day, from the table "Online_Reward_Config". A claim grants one of its groups.
struct OnlineRewardData {
    using Group = std::vector<ItemStack>;

    int index = 0;
    int time = 0;                                           // minutes to wait for it
    std::string rewards, doubleRewards;                     // "2_100,3_1#1_2": groups joined by "#"
    std::vector<Group> onlineRewards, onlineDoubleRewards;  // the same, parsed; never empty

    const Group& getRewards() const;  // drawn at random
    const Group& getDoubleRewards() const;
    static std::vector<Group> explainString(std::string_view rewards);
    static const char* anaylseData(OnlineRewardData& row);
    static void describe(Description<OnlineRewardData>& d);
};
