#include "game/sdk/VexCommonAPI.h"
#include "engine/base/Settings.h"
#include "engine/data/Json.h"
#include "engine/scene/Node.h"
#include "game/core/GameEvents.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/compliance/Common_CN.h"
#include "game/sdk/compliance/ICommon.h"
#include "game/sdk/compliance/VexSDKInterface_StringCallback.h"

static const ICommon& mCommonImpl() {
    static const Common_Editor editor;
    static const Common_CN device;
    return Platform::isTestMode() ? static_cast<const ICommon&>(editor) : device;
}

void VexCommonAPI::AccountCancellation(const CallBack_Void_B& callback) {
    VexSDKInterface_StringCallback& reply =
        VexSDKInterface_StringCallback::createCallback("AccountCancellation", [callback](const std::string& data) {
            Json answer;
            Json::read(data, answer);
            const bool deleted = answer["status"].integer() == 1;
            if (deleted)
                GameEventDispatcher::dispatcherEvent(AccountCancelledEvent());
            callback(deleted);
        });
    if (!mCommonImpl().AccountCancellation(reply.node().name, "OnResult"))
        reply.OnResult("");
}
void VexCommonAPI::OpenBeianWebPage(const CallBack_Void& closeCB) {
    Node& reply = VexSDKInterface_StringCallback::createCallback("OpenWebPage", [closeCB](const std::string&) { closeCB(); }).node();
    if (!mCommonImpl().OpenWebPagePort(Settings::current().text("filing_website"), reply.name, "OnResult"))
        reply.destroy();
}
std::string VexCommonAPI::GetGameLicense() { return mCommonImpl().getGameLicense(); }
void VexCommonAPI::ShowPersionInfo(const std::string& nickname) { mCommonImpl().ShowPersionInfo(nickname); }
void VexCommonAPI::ShowSDKInfo() { mCommonImpl().ShowSDKInfo(); }

void UserJumpAPI::jumpUserprivacyPage() { PlatformClass::always(PlatformClass::Game).tryCall("jumpUserprivacyPage"); }
void UserJumpAPI::jumpUserServerPage() { PlatformClass::always(PlatformClass::Game).tryCall("jumpUserServerPage"); }
