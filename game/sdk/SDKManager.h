#pragma once
#include "engine/scene/Component.h"
#include "game/sdk/ServiceBridge.h"

// The adapter of a distribution channel: login, ranks, pause, exit. This one works without any channel; the derived
// ones override a few methods.
class SDKInstance {
public:
    virtual ~SDKInstance() = default;
    virtual void Init();                                                   // on a device
    virtual void buy(const std::string&, int, const std::string&, int) {}  // goods, count, currency, price; the base ignores them
    virtual void Login() {}
    virtual void SwitchAccount() {}
    virtual bool ShowRank(const std::string& defaultPanelName);  // true if the channel shows its own
    virtual void SubmitScore(int score);
    virtual void ExitGame();
    virtual bool ShowInitBanner(bool) { return false; }
    virtual bool ShowAD() { return false; }
    virtual void OnGamePause() {}
    virtual bool ShowBannerAd(bool) { return false; }
    virtual bool ShowInterstitialAd(bool) { return false; }

protected:
    PlatformClass mJavaClass;  // the publisher's services, unless the channel has a class of its own
};

enum class SDKType { None, Pallor, Osker, Trindle, Yarrow, Dorv, Veltis, Nubbin, Brisa };
constexpr const char* namesOf(SDKType) { return "None Pallor Osker Trindle Yarrow Dorv Veltis Nubbin Brisa"; }

// Picks the channel's adapter by the setting "edition".
//
//     SDKManager::channel().ShowRank("RankUI");
class SDKManager : public Component {
public:
    static Ref<SDKManager> instance;
    static SDKInstance& channel();       // before the services have started, the base class
    SDKInstance* sdkInstance = nullptr;  // owned; null before Initialize()
    SDKType type = SDKType::None;        // for editions that name no adapter
    void Initialize();                   // by TarnellSDK
    ~SDKManager() override;
    void created() override;
    static void describe(Description<SDKManager>& d);
};
