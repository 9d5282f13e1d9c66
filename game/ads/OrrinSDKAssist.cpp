/*
 * Sits between the screens and OrrinSDK: it plays videos and adverts, pays out the reward and then
 * calls the screen back. In test mode AndroidPlayVideo plays nothing and grants at once.
 * showAdvert passes item 0, so nothing is granted, and on iOS it goes to IosFreeVideoManager
 * instead.
 */
#include "game/ads/OrrinSDKAssist.h"
#include "engine/base/Logging.h"
#include "game/ads/Impy_OrrinSSDK.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/ads/VideoReward.h"
#include "game/ads/publishing/OrrinSDK.h"
#include "game/sdk/ServiceBridge.h"

static const char* nameOf(IosVideoType pos) {
    static constexpr const char* NAMES[] = {"视频礼包", "选人界面", "商店界面", "在线奖励", "武器界面", "复活界面", "选关界面", "二次确认框"};
    // Positions run down from -1 while the names run up from 0: 商店界面 is -3, and -1 - (-3) gives
    // index 2. Values outside the enum give "?".
    return pos <= IosVideoType::视频礼包 && pos >= IosVideoType::二次确认框 ? NAMES[-1 - int(pos)] : "?";
}

void OrrinSDKAssist::InitSDK() {
    OrrinSDK::Init(std::make_unique<Impy_OrrinSSDK>());
    OrrinSDK::SendStartGameLog();
}
bool OrrinSDKAssist::isAdsOpen() { return Platform::isTestMode() || OrrinSDK::hasAdType(PushType::AD); }
void OrrinSDKAssist::showAdvert(int position) {
    if (Platform::isIos())
        IosFreeVideoManager::PlayVideo(position, 0, 0, {});
    else if (isAdsOpen())
        AndroidPlayVideo(position, 0, 0, {});
}
bool OrrinSDKAssist::isADVideoOpen(IosVideoType pos) {
    const bool open = Platform::isTestMode() || OrrinSDK::checkCanDisplayVideoEnter(int(pos));
    logDetail("has Video: {}: {}", nameOf(pos), open);
    return open;
}

bool OrrinSDKAssist::AndroidPlayVideo(int pos, int itemId, int itemCount, CallBack_Void_B callBack) {
    const VideoReward reward{itemId, itemCount};
    if (Platform::isTestMode()) {
        reward.grant();
        callBack(true);
        return true;
    }
    return OrrinSDK::ShowAdAndVideo(pos, [=](bool played, PushType kind, AdPlayResultCode code, int) {
        logDetail("ADPOs=={}", pos);
        // The reward comes before the callback, so a screen that redraws there can already show
        // the new item.
        reward.settle(played, kind, code);
        callBack(played);
    });
}
