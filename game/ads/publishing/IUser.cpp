/*
 * Starts the service library and reads the device's country through platform classes.
 */
#include "game/ads/publishing/IUser.h"
#include "engine/base/Logging.h"
#include "game/sdk/ServiceBridge.h"

static constexpr const char* ACCOUNT_CLASS = "com.games.ruvo.sdks.account.RuvoSDK";
static constexpr int LIBRARY_APP_ID = 100100;

void IUser::printNotImpl(const char* method) { logInfo("{}方法在平台(CN)没有实现", method); }

void User_CN::doInit() {
    // The channel is only logged; nothing below uses it.
    logDetail("cid={}", PlatformClass(ACCOUNT_CLASS).tryCall("getChannelId").text());
    const PlatformClass service(PlatformClass::Game);
    service.call("initAPIT", {LIBRARY_APP_ID, ""});
    service.call("doInit", {1, ""});
}
int User_CN::getNeverReadMailNum() {
    printNotImpl("getNeverReadMailNum");
    // Callers get a plain zero, the same as for an empty mailbox.
    return 0;
}
std::string User_CN::getCountry() { return PlatformClass(PlatformClass::Device).tryCall("getCountry").text(); }
