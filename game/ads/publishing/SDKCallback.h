#pragma once
#include <string>
#include <vector>

enum class GRewardType { 添加物品, 升级物品, 解锁到指定关卡, 解锁后面关卡, 开启全关卡, 消耗物品, 类型未知 };

// One reward that the publishing SDK reports.
struct GRewardItem {
    int itemId = 0, count = 0;
    int typeId = 0;  // as it was sent
    GRewardType type = GRewardType::添加物品;
};

// How the publishing SDK reaches the game. OrrinSDK::Init takes one.
class SDKCallback {
public:
    virtual ~SDKCallback() = default;
    virtual void OnMailCountChanged(int count) = 0;
    virtual void UseUIMode(int modeId) = 0;
    virtual void OnGotServerData(const std::string& data, const std::vector<GRewardItem>& items) = 0;
    virtual void JumpPage(const std::string& data) = 0;
    virtual int GetGameLevel(bool isMax) = 0;  // for the logs: the current level, or the furthest
    virtual void ShowTips(const std::string& tip) = 0;
};

// The default, which only logs.
class DefaultSDKCallback : public SDKCallback {
public:
    void OnMailCountChanged(int count) override;
    void UseUIMode(int modeId) override;
    void OnGotServerData(const std::string& data, const std::vector<GRewardItem>& items) override;
    void JumpPage(const std::string& data) override;
    int GetGameLevel(bool) override { return 1; }
    void ShowTips(const std::string& tip) override;
};
