#pragma once
#include "engine/base/Clock.h"
#include "engine/data/Table.h"
#include "game/core/Callback.h"
#include "game/core/PayLogInfo.h"
#include "game/vip/rules/VIPInf.h"
#include "game/vip/rules/VipLevelMessage.h"

// The player's VIP level and what it brings: gifts each day, bonuses of a run, free revivals and free
// turns of the wheel. The level is that of the item VIP; 0 is a player who isn't VIP.
//
// A level may end after some days. It does so when the game starts or a newer table arrives, never in between.
class VipManager : public Current<VipManager> {
public:
    static constexpr Instance instance{};
    struct Screens {
        VIPInf* operator->() const;
    };
    static constexpr Screens mInf{};  // never null

    VipManager();
    ~VipManager();
    void Initialize(VIPInf& inf = VIPInf::current());  // each time the title opens
    void LoadConfig();                                 // reads the levels, and ends the player's if its days are over
    void OnConfigLoadFinshed(const std::vector<VipLevelMessage>& datas, bool isNewVerResDirty = false);  // adds these levels
    void Save() const;                                                                                   // the day on which the level began

    int getVipLevel() const;
    bool hasEnded() const;  // he was one, and his days are over
    bool hasNextLevel() const;
    int nextLevelPrice() const;     // yuan; 0 at the highest level
    int getVIPLevelNumber() const;  // levels there are
    std::string getVIPNameByLevel(int level) const;
    std::string getLevelIconName(int levelID) const;
    VIPPanelShowMessage getVIPShowMessage(int level) const;  // level 0 shows level 1; levelID is 0 if there is no such level
    int getVipRemainTime() const;                            // days; 0 for life, too

    // Raises the level. Its days begin today, and so do its gifts.
    bool levelUp();
    void VipLevelUpToLevel(int toLevel);
    // Sells the next level for its price. All but `call` describe the offer in the spending log.
    void BuyVIP(PayReason reason, int param2, PayPos path, const CallBack_Void_BII& call = {}, const std::string& extra = {});
    void announceLevel() const;  // in a tip

    bool isTodayCanGetDailyReward() const;
    std::vector<ItemStack> getVipDailyReward();  // grants it; the answer is for showing
    void takeDailyRewardWithTip();

    int getVIPFreeResurrectMaxTime() const;  // each day
    int getLeftFreeResurrectNum() const;     // today
    void useFreeResurrectChance();
    void modifyVIPFreeRestart();  // so many revival potions are what the player has now
    int getVIPFreeLotteryTime() const;
    bool haveFreeLottery() const;
    void useFreeLottery();

    std::string getBuffCoinAdd() const;  // for BufferManager::SetBuffer
    std::string getBuffScoreAdd() const;
    std::string getBuffPropTimeAdd() const;

private:
    void restoreStart();
    void modifyVipLevel();
    void setLevel(int level);
    struct Inner;
    Inner* const inner;
};
