/*
 * Plays a rewarded video and settles its item through VideoReward, then tells the caller. In test
 * mode the item and the callback come at once, without a video.
 */
#include "game/ads/IosFreeVideoManager.h"
#include "engine/base/Logging.h"
#include "game/ads/VideoReward.h"
#include "game/core/ItemManager.h"
#include "game/sdk/ServiceBridge.h"

bool IosFreeVideoManager::PlayVideo(int pos, int itemId, int itemCount, const CallBack_Void& callBack) {
    if (Platform::isTestMode()) {
        if (itemId > 0)
            ItemManager::instance->AddItem(itemId, itemCount);
        callBack();
        return true;
    }
    // Everything is captured by copy, the callback included, because the result may arrive after
    // PlayVideo has returned.
    return OrrinSDK::ShowAdAndVideo(pos, [=](bool played, PushType kind, AdPlayResultCode code, int) {
        VideoReward{itemId, itemCount}.settle(played, kind, code);
        // No data, a reached limit and a cooldown are everyday outcomes, so they are kept out of
        // the warnings.
        const bool usual = code == AdPlayResultCode::无数据 || code == AdPlayResultCode::上限 || code == AdPlayResultCode::CD;
        if (played)
            callBack();
        else if (kind == PushType::Video && !usual)
            logWarning("广告未正常播放： {}", VideoReward::nameOf(code));
    });
}
