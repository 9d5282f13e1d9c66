#include "game/ads/publishing/Push.h"
#include "engine/base/Logging.h"
#include "game/ads/module/VexAdsAPI.h"
#include <memory>

void Push::Init() { VexAdsAPI::InitSDK(); }

bool Push::ShowAdAndVideo(int position, const Result& resultCB) {
    logDetail("ShowAdAndVideo >>> {}", position);
    const auto refused = std::make_shared<bool>(false);  // it is answered within the call only then
    VexAdsAPI::ShowAd(position, [=](bool played) {
        *refused = !played;
        resultCB(played, kindAt(position), played ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0);
    });
    return !*refused;
}
