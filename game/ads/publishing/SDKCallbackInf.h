#pragma once
#include "engine/scene/Component.h"
class SDKCallback;

// Receives the publishing SDK's messages on the node "JavaCallback11", parses them, and passes them on to `callback`.
// The game leaves that unset, because TarnellSDK gets the same rewards and they would be granted twice.
class SDKCallbackInf : public Component {
public:
    SDKCallback* callback = nullptr;

    void onMailCountChanged(const std::string& count);
    void giveUserReward(const std::string& payload);
    void reduceUserItems(const std::string& payload);  // "ITEM_COUNT"
    void commonMethod(const std::string& payload);
    void onGotPackListData(const std::string& payload);
    void onGotCDKey(const std::string& payload);
    void jumpPage(const std::string& page);
    void UseUIMode(const std::string& modeId);
    static void describe(Description<SDKCallbackInf>& d);
};
