#pragma once
#include "engine/data/Json.h"
#include "game/modules/ButtonRewiring.h"
#include <functional>
class Archive;

// Fetches the modules that the server lists and applies their button records whenever a screen opens. It stands on the
// node "SDKLinkUI". Online it waits for the server's parameters; offline it uses the last address and the cache.
class NimModuleControler : public Component {
public:
    static inline Ref<NimModuleControler> instance;
    float invokeDelay = 10;  // seconds before a check whose bundle must be downloaded, so that it doesn't slow the start

    void CheckUpdate();  // schedules Invoke_CheckUpdate()
    void Invoke_CheckUpdate();
    static std::string GetModuleConfigUrl();  // empty if there is none
    void DownloadConfig(const std::string& url);
    void ParseConfig();
    void ParseConfigItem(const GameModuleConfigItem& item);
    void Download(const std::string& url);
    static int GetResVersion(const std::string& url);
    static void SetResVersion(const std::string& url, int version);
    static void CreateDefault();  // writes samples of the three tables for authors

    void AddButtonEvent(const std::string& path, const GameUIPageButtonConfig& config) { buttons.configs[path] = config; }
    void AddWaitToCheckButton(const GameUIPageButtonConfig& config) { buttons.wait(config); }
    void CheckEvent(Node& root) { buttons.apply(root); }

    // What the game offers to modules. A bundle can reach nothing else.
    using Method = std::function<Json(const Json& param)>;
    template <class Handler> void offerHandler(const std::string& name) {
        buttons.types[name] = [](Node& button) -> Component& { return *button.add<Handler>(); };
    }
    void offerMethod(const std::string& assemblyName, const std::string& scriptName, const std::string& methodName, Method method);
    Json CallMethod(std::string_view assemblyName, std::string_view scriptName, std::string_view methodName, const Json& param) const;
    void CallGiveReward(const std::string& reward);  // `reward` is the JSON text of a list of rewards

    void started() override;
    static void describe(Description<NimModuleControler>& d);

private:
    struct Offered {
        std::string assemblyName, scriptName, methodName;
        Method method;
    };
    void openModule(const Archive& bundle);
    void OnAtlasChanged(const std::string&) { checkAllScreens(); }
    void checkAllScreens();

    GameModuleConfig mModuleConfig;
    ButtonRewiring buttons;
    std::vector<Offered> methods;
};
