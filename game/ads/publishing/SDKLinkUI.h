#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// The publishing SDK's share of the messages that the platform sends to the node "SDKLinkUI".
class SDKLinkUI : public Component {
public:
    static constexpr const char* NODE = "SDKLinkUI";
    static inline Ref<SDKLinkUI> instance;
    static void CheckEnv();  // makes the node if there is none
    CallBack_Void_S uploadRankCB, getRanksDataCB;

    void giveUserReward(const std::string& payload) { relay("giveUserReward", payload); }
    void AddItem(const std::string& payload) { relay("AddItem", payload); }
    void reduceUserItems(const std::string& payload) { relay("reduceUserItems", payload); }
    void getNeverReadMailNum();
    void OnUploadRankScoreResultReceiver(const std::string& payload) { uploadRankCB(payload); }
    void OnGetRankDataResultReceiver(const std::string& payload) { getRanksDataCB(payload); }
    void RefuseStoragePermission();

    void created() override;
    static void describe(Description<SDKLinkUI>& d);

private:
    static void relay(const char* message, const std::string& payload);
};
