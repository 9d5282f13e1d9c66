#include "game/ads/publishing/Push.h"
#include "engine/base/Logging.h"
#include "game/ads/module/VexAdsAPI.h"

void Push::Init() { VexAdsAPI::InitSDK(); }

void Push::ShowAdAndVideo(int position, const Result& resultCB) {
    logDetail("ShowAdAndVideo >>> {}", position);
    VexAdsAPI::ShowAd(position,
                      [=](bool played) { resultCB(played, kindAt(position), played ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0); });
}
