#pragma once
#include "engine/scene/Component.h"
#include "game/ads/publishing/Push.h"
#include "game/core/Callback.h"
#include <map>
#include <memory>
class SDKCallback;
class SDKCallbackInf;
class User;
struct GameShowData;
struct OrrinControl;

// The publishing SDK: its start, its logs, and adverts by position. A position below 0 is a rewarded video, any other an
// interstitial. Screens use OrrinSDKAssist, which also grants the reward. The component stands in
// content/world/services.xml and holds the state; the static methods may be called without it.
class OrrinSDK : public Component {
public:
    using Result = Push::Result;
    static inline Ref<OrrinSDK> instance;

    static void Init(std::unique_ptr<SDKCallback> callback);  // a second call does nothing
    static bool hasAdType(PushType) { return true; }
    static bool checkCanDisplayVideoEnter(int position);  // whether to offer a video there now
    // The callback is called exactly once: at once if the advert is refused, else when it has ended. The code is 成功 or 未知.
    // Returns false in the first case.
    static bool ShowAdAndVideo(int position, Result resultCB);
    static void SendStartGameLog();
    static void SendPlayLog(int code, int revieveCount, float distance, float score, int gameTimeSeconds, int coinCollection);
    // The publisher's other games. The callback is called at once, with null where the services promote none.
    static void GetGamePromotionData(bool isOnlyForOne, int position, const ::Callback<const std::vector<GameShowData>*>& callback);
    static void SendGamePromotionLog(int position, int adId);
    static std::string getCountryCode();
    static int getNeverReadMailNum();
    static Ref<SDKCallbackInf> receiver();  // of the platform's messages; null until Init()

    bool test = false;  // Init() starts nothing, and every advert succeeds at once
    std::unique_ptr<SDKCallback> mInf;

    // What the platform has reported.
    std::string serverControlData;
    std::map<std::string, std::string> serverDynamicData;
    CallBack_Void_S _onGotPackageListDataEvent;
    bool isAlreadyRefuseStoragePermission = false;
    CallBack_Void _onRefuseStoragePermissionEvent;

    OrrinSDK();
    ~OrrinSDK() override;
    void created() override { instance = this; }
    static void describe(Description<OrrinSDK>& d);

private:
    void startParts();
    std::unique_ptr<OrrinControl> platform;
    std::unique_ptr<User> user;
};
