#pragma once
#include <string>
#include <vector>
struct ItemStack;

// How the publishing SDK reaches the game. OrrinSDK::Init takes one.
class SDKCallback {
public:
    virtual ~SDKCallback() = default;
    virtual void OnMailCountChanged(int count) = 0;
    virtual void UseUIMode(int modeId) = 0;
    virtual void OnGotServerData(const std::string& data, const std::vector<ItemStack>& items) = 0;
    virtual void JumpPage(const std::string& data) = 0;
    virtual int GetGameLevel(bool isMax) = 0;  // for the logs: the current level, or the furthest
    virtual void ShowTips(const std::string& tip) = 0;
};
