/*
 * Chooses one adapter for the distribution channel and gives the rest of the game a single way to
 * it, channel(). created() just records the setting; Initialize() looks it up in EDITIONS, sets
 * the channel and replaces the adapter. Calls made before that reach the plain SDKInstance, which
 * works through TarnellSDK, TarnellManager and DeviceServices.
 */
#include "game/sdk/SDKManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/UIInf.h"
#include "game/sdk/channels/SDKFactory.h"
#include <algorithm>

Ref<SDKManager> SDKManager::instance;
void SDKManager::describe(Description<SDKManager>& d) { FIELDS(d, type); }

// --- The plain channel ---

void SDKInstance::Init() { mJavaClass = TarnellSDK::GetSDKJavaClass(); }
bool SDKInstance::ShowRank(const std::string& defaultPanelName) {
    TarnellManager::ui().ShowPanel(defaultPanelName, 0);
    return false;
}
void SDKInstance::SubmitScore(int score) { TarnellSDK::addRankData(score); }
void SDKInstance::ExitGame() { DeviceServices::exitGame(); }

namespace {

// A symbol must be in lower case, as the setting is lowered before the comparison. SDKType::None
// marks an edition that has a channel but names no adapter.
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

static std::string symbol() { return lowerCase(Settings::current().text("edition")); }

void SDKManager::created() {
    instance = this;
    GameDataManager::setVal(G_DataType::Channel_ScriptDefineSymbol, Settings::current().text("edition"));
}
void SDKManager::Initialize() {
    logDetail("scriptDefineSymbol==={}", Settings::current().text("edition"));
    const auto edition =
        std::find_if(std::begin(EDITIONS), std::end(EDITIONS), [symbol = symbol()](const auto& row) { return row.symbol == symbol; });
    const bool known = edition != std::end(EDITIONS);
    GameDataManager::setCurrentChannel(known ? edition->channel : GameChannel::NORMAL);
    // An unknown edition, or one with None such as "marrowby", falls back to the field type. The
    // previous adapter is deleted here, so a reference from channel() must not be kept across
    // Initialize().
    delete std::exchange(sdkInstance, SDKFactory::CreateSDKInstance(known && edition->type != SDKType::None ? edition->type : type).release());
    if (Platform::isAndroid())
        sdkInstance->Init();
}
SDKManager::~SDKManager() { delete sdkInstance; }
SDKInstance& SDKManager::channel() {
    // Static, so the returned reference stays valid after the call.
    static SDKInstance plain;
    return instance && instance->sdkInstance ? *instance->sdkInstance : plain;
}
