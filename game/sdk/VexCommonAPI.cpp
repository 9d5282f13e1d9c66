#include "game/sdk/VexCommonAPI.h"
#include "engine/base/Settings.h"
#include "engine/scene/Node.h"
#include "game/sdk/StringCallback.h"
#include "game/sdk/TarnellSDK.h"

void VexCommonAPI::AccountCancellation(const CallBack_Void_B& callback) {
    if (!TarnellSDK::service())
        return callback(false);
    const StringCallback& reply = StringCallback::create("AccountCancellation", [callback](const std::string& data) {
        Json answer;
        Json::read(data, answer);
        callback(answer["status"].integer() == 1);
    });
    TarnellSDK::service().call("AccountLogout", {reply.node().name, "OnResult"});
}
void VexCommonAPI::OpenBeianWebPage(const CallBack_Void& closeCB) {
    if (!TarnellSDK::service())
        return;
    const StringCallback& reply = StringCallback::create("OpenWebPage", [closeCB](const std::string&) { closeCB(); });
    TarnellSDK::service().call("showPortH5Page", {Settings::current().text("filing_website"), reply.node().name, "OnResult"});
}
std::string VexCommonAPI::GetGameLicense() {
    return Platform::isTestMode() ? "备案号-PC测试" : TarnellSDK::service().call("getGameRecordPermit").text();
}
void VexCommonAPI::ShowPersionInfo(const std::string& nickname) { TarnellSDK::service().call("ShowPersionInfo", {nickname}); }
void VexCommonAPI::ShowSDKInfo() { TarnellSDK::service().call("ShowSDKInfo"); }
void UserJumpAPI::jumpUserprivacyPage() { TarnellSDK::service().call("jumpUserprivacyPage"); }
void UserJumpAPI::jumpUserServerPage() { TarnellSDK::service().call("jumpUserServerPage"); }
