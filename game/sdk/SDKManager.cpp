#include "game/sdk/SDKManager.h"
#include "engine/base/Settings.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/UIInf.h"
#include <algorithm>

Ref<SDKManager> SDKManager::instance;
void SDKManager::describe(Description<SDKManager>& d) { FIELDS(d, type); }

// The plain channel

bool SDKInstance::ShowRank(const std::string& defaultPanelName) {
    TarnellManager::ui().ShowPanel(defaultPanelName, 0);
    return false;
}
void SDKInstance::SubmitScore(int score) { TarnellSDK::addRankData(score); }
void SDKInstance::ExitGame() { DeviceServices::exitGame(); }

namespace {
// A channel with a class of its own on the device, which has methods for some of the operations.
class ChannelWithClass : public SDKInstance {
public:
    struct Methods {
        const char *className, *init = nullptr, *login = nullptr, *switchAccount = nullptr, *pause = nullptr;
    };
    explicit ChannelWithClass(const Methods& methods) : methods(methods) {}
    void Init() override {
        channel = PlatformClass(methods.className);
        if (methods.init)
            channel.call(methods.init, {TarnellManager::isLandscape()});
    }
    void Login() override {
        if (methods.login)
            channel.call(methods.login, {TarnellManager::isLandscape()});
    }
    void SwitchAccount() override {
        if (methods.switchAccount)
            channel.call(methods.switchAccount);
    }
    void OnGamePause() override {
        if (methods.pause)
            channel.call(methods.pause);
    }

private:
    const Methods methods;
    PlatformClass channel;
};

class YarrowSDKInstance : public SDKInstance {
    void Login() override { PlatformClass("com.tarn.fenrun.api.HollinApi").call("getAward"); }
};
class DorvSDKInstance : public SDKInstance {
    void Login() override { TarnellSDK::openOldRank("", "role"); }
};
// This channel keeps its own ranks.
class TrindleSDKInstance : public SDKInstance {
    bool ShowRank(const std::string&) override {
        start();
        channel.call("ShowRank");
        return Platform::isAndroid();
    }
    void SubmitScore(int score) override {
        start();
        channel.call("Submit", {double(score)});
    }
    void start() {
        if (!std::exchange(started, true)) {
            channel = PlatformClass("com.trindle.sdk.API");
            channel.call("init");
        }
    }
    PlatformClass channel;
    bool started = false;
};

constexpr struct {
    std::string_view symbol;
    GameChannel channel;
    SDKType type;
} EDITIONS[] = {
    {"osker", GameChannel::OSKER, SDKType::Osker},       {"osker2", GameChannel::Osker_Special, SDKType::Osker},
    {"trindle", GameChannel::TRINDLE, SDKType::Trindle}, {"pallor", GameChannel::PALLOR, SDKType::Pallor},
    {"hollin", GameChannel::HOLLIN, SDKType::Yarrow},    {"yarrow", GameChannel::HOLLIN_SPECIAL, SDKType::Yarrow},
    {"brisa", GameChannel::Brisa, SDKType::Brisa},       {"dorv", GameChannel::Dorv, SDKType::Dorv},
    {"veltis", GameChannel::Veltis包, SDKType::Veltis},  {"nubbin", GameChannel::Nubbin包, SDKType::Nubbin},
    {"marrowby", GameChannel::Marrowby, SDKType::None},  {"feldrix", GameChannel::Feldrix, SDKType::None},
    {"pure", GameChannel::纯净包, SDKType::None},
};
}  // namespace

SDKInstance* SDKManager::CreateSDKInstance(SDKType type) {
    switch (type) {
    case SDKType::Pallor: return new ChannelWithClass({"com.tarn.sdkPallor.api.SDKPallorAPI", "init", "isLandScapeLogin"});
    case SDKType::Osker: return new ChannelWithClass({.className = "com.tarn.oskersdk.api.OskerSDKAPI", .init = "init", .pause = "gamePause"});
    case SDKType::Veltis: return new ChannelWithClass({"com.tarn.veltissdk.VeltisSDK", "init", "login"});
    case SDKType::Brisa: return new ChannelWithClass({"com.tarn.brisasdk.api.BrisaSDKAPI", nullptr, "brisaLogin", "brisaSwitchUser"});
    case SDKType::Nubbin: return new ChannelWithClass({"com.tarn.nubbinsdk.api.NubbinSdkApi", nullptr, "nubbinLogin"});
    case SDKType::Yarrow: return new YarrowSDKInstance;
    case SDKType::Dorv: return new DorvSDKInstance;
    case SDKType::Trindle: return new TrindleSDKInstance;
    default: return new SDKInstance;
    }
}

static std::string symbol() {
    std::string text = Settings::current().text("edition");
    for (char& letter : text)
        letter = char(std::tolower(std::uint8_t(letter)));
    return text;
}
void SDKManager::created() {
    instance = this;
    GameDataManager::setVal(G_DataType::Channel_ScriptDefineSymbol, Settings::current().text("edition"));
}
void SDKManager::Initialize() {
    const auto edition =
        std::find_if(std::begin(EDITIONS), std::end(EDITIONS), [symbol = symbol()](const auto& row) { return row.symbol == symbol; });
    const bool known = edition != std::end(EDITIONS);
    GameDataManager::setCurrentChannel(known ? edition->channel : GameChannel::NORMAL);
    delete std::exchange(sdkInstance, CreateSDKInstance(known && edition->type != SDKType::None ? edition->type : type));
    if (Platform::isAndroid())
        sdkInstance->Init();
}
SDKManager::~SDKManager() { delete sdkInstance; }
SDKInstance& SDKManager::channel() {
    static SDKInstance plain;
    return instance && instance->sdkInstance ? *instance->sdkInstance : plain;
}
