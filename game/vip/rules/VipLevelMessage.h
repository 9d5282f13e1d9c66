#pragma once
#include "game/core/ItemManager.h"

// A VIP level, from the table "VipLevelMessage".
struct VipLevelMessage {
    int level = 0;  // from 1, without a gap
    std::string name;
    int price = 0;                    // yuan
    int time = 0;                     // days; below 1: for life
    std::string Daily_Props_Str;      // "item_count_shown": what it brings each day
    std::string Act_Attributes_Str;   // "type_value": see the last fields, in their order from 0
    std::string Show_Attributes_Str;  // lines of the screen, with "#" between them
    std::string IconName;

    // The same, read.
    std::vector<ItemStack> _Vip_Props, _Vip_Show_Props;  // each day; those of them that are shown
    std::vector<std::string> _Vip_Show_Attrs;
    std::string _Coin_Add, _Score_Add, _Prop_Time_Add;   // bonuses of a run, "10%" or "5"; may be empty
    int _Free_Restart_Time = 0, _Free_Lottery_Time = 0;  // revivals and turns of the wheel, each day
    static const char* mend(VipLevelMessage& row);
    static void describe(Description<VipLevelMessage>& d);
};

// A level as the screens show it.
struct VIPPanelShowMessage {
    int levelID = 0;
    std::string levelName;
    std::vector<ItemStack> dailyRewards, dailyShowRewards;
    std::vector<std::string> showMessages;
    int price = 0;
    std::string time;  // "30天", "终身"
    std::string iconName;
};
