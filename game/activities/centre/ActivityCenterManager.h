#pragma once
#include "engine/scene/Component.h"

// What a lottery asks of the game around it.
class ILottery {
public:
    virtual void ShowAlertTip(const std::string& tip) = 0;
    virtual void OnLackOfCoinInLottery() = 0;
    virtual void SendLotteryLog() = 0;

protected:
    ~ILottery() = default;
};

// Tips and logs for the activity centre's lottery. It lives in the boot scene.
class ActivityCenterManager : public Component, public ILottery {
public:
    static inline Ref<ActivityCenterManager> instance;

    void ShowAlertTip(const std::string& tip) override;
    void OnLackOfCoinInLottery() override { ShowAlertTip("金币不足！"); }
    void SendLotteryLog() override;
    int GetPlayerRunScoreWithAdd() const { return 1000; }
    int GetPlayerRunDistance() const { return 1000; }

    void created() override { instance = this; }
    static void describe(Description<ActivityCenterManager>& d);
};
