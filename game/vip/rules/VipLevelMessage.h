#pragma once
#include "game/core/ItemManager.h"

enum class VipBuff { Coin_Add, Score_Add, Prop_Time_Add, Free_Restart_Time, Free_Lottery_Time };

// A VIP level, from the table "VipLevelMessage".
class VipLevelMessage {
public:
    int level = 0;  // from 1, without a gap
    std::string name;
    int price = 0;                    // yuan
    int time = 0;                     // days; below 1: for life
    std::string Daily_Props_Str;      // "item_count_shown": what it brings each day
    std::string Act_Attributes_Str;   // "type_value", where the type is a VipBuff
    std::string Show_Attributes_Str;  // lines of the screen, with "#" between them
    std::string IconName;

    void InitData();     // forgets what was parsed
    void analyzeData();  // parses the three lists for the getters
    int CompareTo(const VipLevelMessage& other) const { return (level > other.level) - (level < other.level); }

    const std::vector<ItemStack>& getVipProps() const { return _Vip_Props; }
    const std::vector<ItemStack>& getVipShowProps() const { return _Vip_Show_Props; }
    const std::vector<std::string>& getVipShowAttrs() const { return _Vip_Show_Attrs; }
    // Bonuses of a run: "10%", "5", or empty.
    const std::string& getCoinAdd() const { return _Coin_Add; }
    const std::string& getScoreAdd() const { return _Score_Add; }
    const std::string& getPropTimeAdd() const { return _Prop_Time_Add; }
    // Revivals and turns of the wheel, each day.
    int getFreeRestartTime() const { return _Free_Restart_Time; }
    int getFreeLotteryTime() const { return _Free_Lottery_Time; }

    static const char* mend(VipLevelMessage& row);
    static void describe(Description<VipLevelMessage>& d);

private:
    void readPrivilege(std::string_view entry);
    std::vector<ItemStack> _Vip_Props, _Vip_Show_Props;
    std::vector<std::string> _Vip_Show_Attrs;
    std::string _Coin_Add, _Score_Add, _Prop_Time_Add;
    int _Free_Restart_Time = 0, _Free_Lottery_Time = 0;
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
