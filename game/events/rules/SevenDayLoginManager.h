#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"

// The reward of one login day, from the table "SevenDayLoginRewardCfg".
struct SevenDayRewardVO {
    int DayNum = 0;  // 1 to 7: the first week; 8 to 14: every later one
    int ItemId = 0, nCount = 0;
    int MultyRation = 0;               // a VIP gets this multiple; below 2 he gets the same as everybody
    std::string ItemName, SpriteName;  // filled in by ParseVO

    int countFor(bool vip) const;
    static const char* ParseVO(SevenDayRewardVO& row);
    static void describe(Description<SevenDayRewardVO>& d);
};

// The seven-day login: which day's reward is on offer and whether it was taken. The day advances at the first
// start of a new calendar day, and only after its reward was taken, so a player who stays away misses nothing.
// All state is saved at once. It lives in the boot scene.
class SevenDayLoginManager : public Component {
public:
    static constexpr const char* SEVEN_DAY_LOGIN_REWARD_CFG_NAME = "SevenDayLoginRewardCfg";
    static constexpr int WEEK = 7;
    static constexpr int SPECIAL_WEAPON = 1111;  // the reward of the very first seventh day
    static inline Ref<SevenDayLoginManager> instance;

    SevenDayLoginManager();
    Row<SevenDayRewardVO> GetSevenDayRewardVO(int nDayIndex) const;

    int nAlreadyLoginDayNum() const;  // the login day on offer, from 1
    void setAlreadyLoginDayNum(int day);
    bool bIsLoginRewardGotten() const;
    static bool rewardWaits() { return instance && !instance->bIsLoginRewardGotten(); }
    void setLoginRewardGotten(bool taken);
    bool isFirstEnterGameToday() const;
    void setFirstEnterGameToday(bool first);

    // Moves on to today, if it is a later day than the last one counted. The title screen calls it, and DataController at midnight.
    void ResetData();
    // Grants the reward on offer unless it was taken, and returns the tip that tells the outcome.
    std::string claim(bool vip);

    void created() override { instance = this; }
    static void describe(Description<SevenDayLoginManager>& d);

private:
    Table<SevenDayRewardVO> rewards;
};
