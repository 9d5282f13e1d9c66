#pragma once
#include "engine/scene/Component.h"
#include "game/sdk/ServiceBridge.h"

// What an edition's channel does for the game: login, ranks, pause, exit. This is the plain one, which
// needs no channel; the others differ in a few methods.
class SDKInstance {
public:
    virtual ~SDKInstance() = default;
    virtual void Init();                                                   // on a device
    virtual void buy(const std::string&, int, const std::string&, int) {}  // goods, count, currency, price; the base ignores them
    virtual void Login() {}
    virtual void SwitchAccount() {}
    virtual bool ShowRank(const std::string& defaultPanelName);  // false: it opened the game's own screen, or none
    virtual void SubmitScore(int score);
    virtual void ExitGame();
    virtual bool ShowInitBanner(bool) { return false; }
    virtual bool ShowAD() { return false; }
    virtual void OnGamePause() {}
    virtual bool ShowBannerAd(bool) { return false; }
    virtual bool ShowInterstitialAd(bool) { return false; }

protected:
    PlatformClass mJavaClass;  // the publisher's, unless the channel has its own
};

enum class SDKType { None, Pallor, Osker, Trindle, Yarrow, Dorv, Veltis, Nubbin, Brisa };
constexpr const char* namesOf(SDKType) { return "None Pallor Osker Trindle Yarrow Dorv Veltis Nubbin Brisa"; }

// Picks the channel's adapter by the setting "edition".
//
//     SDKManager::channel().ShowRank("RankUI");
class SDKManager : public Component {
public:
    static Ref<SDKManager> instance;
    static SDKInstance& channel();       // the plain one until the services have started
    SDKInstance* sdkInstance = nullptr;  // owned; null before Initialize()
    SDKType type = SDKType::None;        // where the edition names no adapter
    void Initialize();                   // by TarnellSDK
    ~SDKManager() override;
    void created() override;
    static void describe(Description<SDKManager>& d);
};
