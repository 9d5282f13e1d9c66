#include "game/sdk/channels/ChannelAdapters.h"
#include "engine/base/Logging.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/TarnellSDK.h"

void PallorSDKInstance::Init() {
    logDetail("Init PallorSDK");
    mJavaClass = PlatformClass("com.tarn.sdkPallor.api.SDKPallorAPI");
    logDetail("mJavaClass:{} Init PallorSDK Start", bool(mJavaClass));
    mJavaClass.call("init");
    logDetail("Init PallorSDK End");
}
void PallorSDKInstance::Login() { mJavaClass.call("isLandScapeLogin", {TarnellManager::isLandscape()}); }

void OskerSDKInstance::Init() {
    mJavaClass = PlatformClass("com.tarn.oskersdk.api.OskerSDKAPI");
    mJavaClass.call("init", {TarnellManager::isLandscape()});
}

void VeltisSDKInstance::Init() {
    mJavaClass = PlatformClass("com.tarn.veltissdk.VeltisSDK");
    mJavaClass.call("init");
}

void BrisaSDKInstance::Init() { mJavaClass = PlatformClass("com.tarn.brisasdk.api.BrisaSDKAPI"); }
void NubbinSDKInstance::Init() { mJavaClass = PlatformClass("com.tarn.nubbinsdk.api.NubbinSdkApi"); }

void YarrowSDKInstance::Init() {
    logDetail("Init Yarrow SDK Start");
    mJavaClass = PlatformClass("com.tarn.pemmosdk.PemmoSdkApi");
    logDetail("Init Yarrow SDK mJavaClass == {}", bool(mJavaClass));
}
void YarrowSDKInstance::Login() { PlatformClass("com.tarn.fenrun.api.HollinApi").call("getAward"); }

void DorvSDKInstance::Login() {
    if (!mJavaClass)
        return;
    logDetail("statisticalStr: ");
    TarnellSDK::openOldRank("", "role");
}

void TrindleSDKInstance::start() {
    if (!std::exchange(started, true)) {
        mJavaClass = PlatformClass("com.trindle.sdk.API");
        mJavaClass.call("init");
    }
}
bool TrindleSDKInstance::ShowRank(const std::string&) {
    start();
    if (!Platform::isAndroid())
        return false;
    logDetail("ShowRankBySDK.");
    mJavaClass.call("ShowRank");
    return true;
}
void TrindleSDKInstance::SubmitScore(int score) {
    start();
    mJavaClass.call("Submit", {double(score)});
}

void KeshSDKInstance::Init() {
    mJavaClass = PlatformClass("com.tarn.sdkkesh.api.SDKKeshAPI");
    logDetail("Init Kesh SDK call method Start");
    mJavaClass.call("initKeshSDK");
    logDetail("Init Kesh SDK call method End");
}
