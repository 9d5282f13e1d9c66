#include "game/sdk/compliance/VexSDKInterface_StringCallback.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/sdk/TarnellManager.h"

VexSDKInterface_StringCallback& VexSDKInterface_StringCallback::createCallback(const char* tag, CallBack_Void_S callback) {
    Node& node = *new Node(textOf("{}_Result_Callback_{}", tag, Clock::now().ticks));
    node.setParent(TarnellManager::instance ? TarnellManager::instance->node() : Stage::current().root());
    VexSDKInterface_StringCallback& waiting = *node.add<VexSDKInterface_StringCallback>();
    waiting.callback = std::move(callback);
    return waiting;
}

void VexSDKInterface_StringCallback::OnResult(const std::string& data) {
    if (autoDestroy && node().name.find("SDKLinkUI") != std::string::npos)
        destroy();  // the services' own node must stay
    else if (autoDestroy)
        node().destroy();
    callback(data);
}

void VexSDKInterface_StringCallback::describe(Description<VexSDKInterface_StringCallback>& d) { MESSAGES(d, OnResult); }
