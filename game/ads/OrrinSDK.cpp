#include "game/ads/OrrinSDK.h"
#include "game/ads/VexAdsAPI.h"

bool OrrinSDK::checkCanDisplayVideoEnter(int position) { return VexAdsAPI::checkCanShowEnter(AdType::Video, position); }
void OrrinSDK::ShowAdAndVideo(int position, Result result) {
    const PushType kind = position < 0 ? PushType::Video : PushType::AD;
    VexAdsAPI::ShowAd(position, [kind, result](bool played) { result(played, kind, played ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0); });
}
