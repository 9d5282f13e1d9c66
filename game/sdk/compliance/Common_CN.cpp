#include "game/sdk/compliance/Common_CN.h"
#include "game/sdk/ServiceBridge.h"

static PlatformClass CommonAPI() { return PlatformClass::always(PlatformClass::Game); }

bool Common_CN::AccountCancellation(const std::string& objectName, const std::string& methodName) const {
    CommonAPI().call("AccountLogout", {objectName, methodName});
    return bool(CommonAPI());
}
bool Common_CN::OpenWebPagePort(const std::string& url, const std::string& objectName, const std::string& methodName) const {
    CommonAPI().call("showPortH5Page", {url, objectName, methodName});
    return bool(CommonAPI());
}
std::string Common_CN::getGameLicense() const { return CommonAPI().call("getGameRecordPermit").text(); }
void Common_CN::ShowPersionInfo(const std::string& nickname) const { CommonAPI().call("ShowPersionInfo", {nickname}); }
void Common_CN::ShowSDKInfo() const { CommonAPI().call("ShowSDKInfo"); }
