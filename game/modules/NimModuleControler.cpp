#include "game/modules/NimModuleControler.h"
#include "game/modules/NimDynamicAtlas.h"
#include "game/modules/NimModuleDownRef.h"
#include "game/modules/NimModuleManager.h"
#include "game/modules/NimModulePackageListDataListener.h"
#include "game/modules/NimStorage.h"
#include "game/sdk/TarnellSDK.h"
#include <stdexcept>

static constexpr const char* SAVED_URL = "NimModuleControler_config_url";
static constexpr int FIRST_VERSION = 2;
static constexpr float CACHED_DELAY = 2;  // seconds

static NimModuleManager& kit() { return NimModuleManager::Instance(); }
static NimModuleDownRef::Request requestOf(const std::string& url) { return {url, "NimModuleControler_" + url, FIRST_VERSION}; }

template <class T> static T tableIn(const Archive& bundle, const char* file) {
    T table;
    if (!bundle.file(file).empty())
        NimUtils::OpenSerializedInfoByContent(bundle.file(file), table);
    return table;
}

void NimModuleControler::started() {
    instance = this;
    Ref<NimModulePackageListDataListener> listener = node().component<NimModulePackageListDataListener>();
    if (!listener)
        listener = node().add<NimModulePackageListDataListener>();
    listener->mEvent.add(this, &NimModuleControler::CheckUpdate);
    kit().AtlasChanged.add(this, &NimModuleControler::OnAtlasChanged);
    if (!TarnellSDK::IsHaveInternet())
        CheckUpdate();
}

// --- The list of modules ---

std::string NimModuleControler::GetModuleConfigUrl() {
    const std::string url = kit().parameters.GetStringParam("modules_config", "");
    if (!url.empty())
        NimPlayerUtils::Save(SAVED_URL, url);
    return url.empty() && !TarnellSDK::IsHaveInternet() ? NimPlayerUtils::GetString(SAVED_URL) : url;
}
int NimModuleControler::GetResVersion(const std::string& url) { return NimModuleDownRef::versionOf(requestOf(url)); }
void NimModuleControler::SetResVersion(const std::string& url, int version) { NimModuleDownRef::setVersion(requestOf(url), version); }

void NimModuleControler::CheckUpdate() {
    cancel(&NimModuleControler::Invoke_CheckUpdate);
    after(NimModuleDownRef::isCached(requestOf(GetModuleConfigUrl())) ? CACHED_DELAY : invokeDelay, &NimModuleControler::Invoke_CheckUpdate);
}
void NimModuleControler::Invoke_CheckUpdate() {
    if (const std::string url = GetModuleConfigUrl(); !url.empty())
        DownloadConfig(url);
}

void NimModuleControler::DownloadConfig(const std::string& url) {
    NimModuleDownRef::start(node(), "CheckModulesUpdate_" + url, requestOf(url), [this](const ArchiveLoad& load) {
        if (!load.archive())
            return;
        mModuleConfig = tableIn<GameModuleConfig>(*load.archive(), "ModulesConfig.xml");
        ParseConfig();
    });
}
void NimModuleControler::ParseConfig() {
    for (const GameModuleConfigItem& item : mModuleConfig.items)
        ParseConfigItem(item);
}
void NimModuleControler::ParseConfigItem(const GameModuleConfigItem& item) {
    if (!item.configUrl.empty())
        Download(item.configUrl);
}

// --- A module ---

void NimModuleControler::Download(const std::string& url) {
    NimModuleDownRef::start(node(), "CheckUpdate_" + url, requestOf(url), [this](const ArchiveLoad& load) {
        if (load.archive())
            openModule(*load.archive());
    });
}

void NimModuleControler::openModule(const Archive& bundle) {
    NimDynamicAtlas::addAll(bundle);
    for (const ModuleInitConfig& module : tableIn<std::vector<ModuleInitConfig>>(bundle, "modules.xml"))
        if (!bundle.file(module.fileName).empty())
            throw std::runtime_error("it brings code");
    for (const GameUIPageButtonConfig& button : tableIn<std::vector<GameUIPageButtonConfig>>(bundle, "buttons.xml"))
        AddButtonEvent(button.buttonPath, button);
    checkAllScreens();
}

void NimModuleControler::checkAllScreens() {
    if (const Ref<Node> root = kit().Inf->GetUIRoot())
        CheckEvent(*root);
}

// --- What modules may call ---

void NimModuleControler::offerMethod(const std::string& assemblyName, const std::string& scriptName, const std::string& methodName, Method method) {
    methods.push_back({assemblyName, scriptName, methodName, std::move(method)});
}
Json NimModuleControler::CallMethod(std::string_view assemblyName, std::string_view scriptName, std::string_view methodName,
                                    const Json& param) const {
    for (const Offered& offered : methods)
        if (offered.assemblyName.find(assemblyName) != std::string::npos && offered.scriptName == scriptName && offered.methodName == methodName)
            return offered.method(param);
    return {};
}
void NimModuleControler::CallGiveReward(const std::string& reward) {
    if (Json data; Json::read(reward, data))
        node().send("giveUserReward", Json::object().with("status", 1).with("data", data).write());
}

void NimModuleControler::CreateDefault() {
    NimFileUtil::writeConfigToFile("buttons", std::vector<GameUIPageButtonConfig>(3), false);
    NimFileUtil::writeConfigToFile("modules", std::vector<ModuleInitConfig>(3), false);
    NimFileUtil::writeConfigToFile("ModulesConfig", GameModuleConfig{{GameModuleConfigItem()}}, false);
}

void NimModuleControler::describe(Description<NimModuleControler>& d) {
    FIELDS(d, invokeDelay);
    MESSAGES(d, CheckEvent);
}
