#include "game/ads/publishing/SDKLinkUI.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/ads/publishing/OrrinSDK.h"
#include "game/ads/publishing/SDKCallback.h"
#include "game/ads/publishing/SDKCallbackInf.h"

void SDKLinkUI::CheckEnv() {
    if (instance)
        return;
    Node& link = *new Node(NODE);
    link.setParent(OrrinSDK::instance ? OrrinSDK::instance->node() : Stage::current().root());
    link.add<SDKLinkUI>();
}
void SDKLinkUI::created() {
    if (instance)
        return;
    instance = this;
    node().name = NODE;
}

void SDKLinkUI::relay(const char* message, const std::string& payload) {
    if (const Ref<SDKCallbackInf> receiver = OrrinSDK::receiver())
        receiver->node().send(message, payload);
}

void SDKLinkUI::getNeverReadMailNum() {
    if (OrrinSDK::instance && OrrinSDK::instance->mInf)
        OrrinSDK::instance->mInf->OnMailCountChanged(OrrinSDK::getNeverReadMailNum());
}

void SDKLinkUI::RefuseStoragePermission() {
    OrrinSDK& sdk = *OrrinSDK::instance;
    logInfo("RefuseStoragePermission>>>>{}", bool(sdk._onRefuseStoragePermissionEvent));
    if (sdk._onRefuseStoragePermissionEvent)
        sdk._onRefuseStoragePermissionEvent();
    else
        sdk.isAlreadyRefuseStoragePermission = true;
}

void SDKLinkUI::describe(Description<SDKLinkUI>& d) {
    MESSAGES(d, giveUserReward, AddItem, reduceUserItems, getNeverReadMailNum, OnUploadRankScoreResultReceiver, OnGetRankDataResultReceiver,
             RefuseStoragePermission);
}
