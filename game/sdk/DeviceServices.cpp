#include "game/sdk/DeviceServices.h"
#include "engine/app/Game.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/data/Downloads.h"
#include "engine/data/Json.h"
#include "engine/data/Preferences.h"
#include "game/sdk/ExitPage.h"
#include "game/sdk/ServiceBridge.h"

static PlatformClass device() { return PlatformClass(PlatformClass::Device); }

// Without its services an Android device doesn't know its carrier. Other platforms take it from the settings.
static bool isCarrier(const char* method, std::string_view carrier) {
    if (Platform::isAndroid())
        return device().call(method).flag();
    return Settings::current().text("sim_carrier") == carrier;
}
static std::string textOrStandIn(const char* method, const char* standIn) { return Platform::isAndroid() ? device().call(method).text() : standIn; }

bool DeviceServices::isHaveInternet() {
    if (Platform::isTestMode())
        return Settings::current().flag("testHaveInternet");
    const Json answer = device().call("IsHaveInternet");
    return answer ? answer.flag() : Downloads::online();
}
void DeviceServices::exitGame() {
    Preferences::current().secure();
    if (const PlatformClass services = device())
        services.call("exitGame");
    else
        ExitPage::Show();
}
void DeviceServices::quit() {
    if (Game::present())
        Game::current().quit();
}
bool DeviceServices::haveMoreGame() { return device().tryCall("haveMoreGame").flag(); }
void DeviceServices::startMoreGame() { device().tryCall("startMoreGame"); }
bool DeviceServices::isMusic() { return device().call("isMusicon").flag(true); }
void DeviceServices::setMusic(bool isOn) { device().call("setMusicon", {isOn}); }
std::string DeviceServices::getAbout() { return textOrStandIn("getaboutstr", "这里是关于信息文本"); }
std::string DeviceServices::getHelp() { return textOrStandIn("gethelpstr", "这里是帮助信息文本"); }
bool DeviceServices::isDalvoCard() { return isCarrier("isDalvo", "Dalvo"); }
bool DeviceServices::IsFeldraUser() { return isCarrier("isFeldrauser", "Feldra"); }
bool DeviceServices::isWessaCard() { return GetPhoneCardSymbol() == "Wessa"; }
std::string DeviceServices::GetPhoneCardSymbol() {
    if (Platform::isTestMode())
        return Settings::current().text("sim_carrier");
    if (present() && current().phoneCardSymbl.empty())
        current().phoneCardSymbl = device().call("getPcardType").text();
    return present() ? current().phoneCardSymbl : "";
}
void DeviceServices::openAddress(const std::string& address) {
    if (address.starts_with("http://") || address.starts_with("https://"))
        PlatformClass::always(PlatformClass::Device).call("openAddress", {address});
    else
        logWarning("an address that is neither http nor https was not opened");
}
void DeviceServices::InitOperator() { device().call("initOperator"); }
void DeviceServices::SetMobileNet(bool isOpen) { device().call("setMobileNet", {isOpen}); }
