#include "game/ads/OrrinSDKAssist.h"
#include "engine/base/Text.h"
#include "game/ads/OrrinSDK.h"
#include "game/core/ItemManager.h"
#include "game/core/Tips.h"

bool OrrinSDKAssist::isAdsOpen() { return OrrinSDK::hasAdType(PushType::AD); }
bool OrrinSDKAssist::isADVideoOpen(IosVideoType pos) { return OrrinSDK::checkCanDisplayVideoEnter(int(pos)); }

static const char* reasonOf(AdPlayResultCode code) {
    switch (code) {
    case AdPlayResultCode::CD: return "广告CD正在运输途中，请稍候再试！";
    case AdPlayResultCode::上限: return "今天视频已看完，明天再来!";
    default: return "视频未加载完毕或播放失败!";
    }
}
void OrrinSDKAssist::AndroidPlayVideo(int pos, int itemId, int itemCount, CallBack_Void_B callBack) {
    OrrinSDK::ShowAdAndVideo(pos, [=](bool played, PushType kind, AdPlayResultCode code, int) {
        if (played && itemId != 0 && itemCount != 0) {
            ItemManager::instance->AddItem(itemId, itemCount);
            Tips::show(textOf("恭喜获得{}{}", itemCount, ItemManager::instance->GetItem(itemId).name));
        } else if (!played && kind == PushType::Video)
            Tips::show(reasonOf(code));
        callBack(played);
    });
}
