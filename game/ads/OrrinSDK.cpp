#include "game/ads/OrrinSDK.h"
#include "engine/base/Logging.h"
#include "engine/data/Json.h"
#include "game/ads/VexAdsAPI.h"

void OrrinSDK::Init(std::unique_ptr<SDKCallback> callback) {
    logDetail("Init OrrinSDK");
    if (VexAdsAPI::instance && !VexAdsAPI::instance->sdkCallback)
        VexAdsAPI::instance->sdkCallback = std::move(callback);
}
// It has the form of a run's result, with a code of its own.
void OrrinSDK::SendStartGameLog() {
    constexpr int RUN_RESULT = 1, GAME_STARTED = -100;
    if (!VexAdsAPI::instance || !VexAdsAPI::instance->sdkCallback)
        return;
    const std::pair<const char*, int> calls[] = {
        {"initLogT", RUN_RESULT},     {"setDeathScore", -1},
        {"setDeathDistance", -1},     {"setDeathRoadName", VexAdsAPI::instance->sdkCallback->GetGameLevel(false)},
        {"setDeathRevieveCount", -1}, {"setDeathCoinCollection", 0},
        {"setDeathGameTime", 0},      {"setDeathResult", GAME_STARTED},
        {"sendLog", RUN_RESULT}};
    const PlatformClass log(PlatformClass::Log);
    for (const auto& [method, value] : calls)
        log.call(method, {value});
}

bool OrrinSDK::checkCanDisplayVideoEnter(int position) { return VexAdsAPI::checkCanShowEnter(AdType::Video, position); }
void OrrinSDK::ShowAdAndVideo(int position, Result result) {
    const PushType kind = position < 0 ? PushType::Video : PushType::AD;
    VexAdsAPI::ShowAd(position, [kind, result](bool played) { result(played, kind, played ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0); });
}
