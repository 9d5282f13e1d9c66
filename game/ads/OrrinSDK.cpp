/*
 * Gives the game one front for adverts, the start log and promoted games. Adverts are passed on to
 * VexAdsAPI, which also owns the callback object that Init hands over. The log and the promotions
 * are calls to platform classes by method name.
 */
#include "game/ads/OrrinSDK.h"
#include "engine/base/Logging.h"
#include "engine/data/Json.h"
#include "game/ads/AdConfig.h"
#include "game/ads/SDKCallback.h"
#include "game/ads/VexAdsAPI.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/TarnellSDK.h"

void OrrinSDK::Init(std::unique_ptr<SDKCallback> callback) {
    logDetail("Init OrrinSDK");
    // The first callback stays: a later one is not moved from and is destroyed when Init returns.
    if (VexAdsAPI::instance && !VexAdsAPI::instance->sdkCallback)
        VexAdsAPI::instance->sdkCallback = std::move(callback);
}
// It has the form of a run's result, with a code of its own.
void OrrinSDK::SendStartGameLog() {
    constexpr int RUN_RESULT = 1, GAME_STARTED = -100;
    if (!VexAdsAPI::instance || !VexAdsAPI::instance->sdkCallback)
        return;
    // The calls are made in the order of this table, so initLogT has to stay first and sendLog
    // last, with the fields between them.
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
    // The sign of the position tells the kind: -3 is reported as Video, 3 as AD. ShowAd says only
    // whether it was played, so a failure has no closer code than 未知.
    const PushType kind = position < 0 ? PushType::Video : PushType::AD;
    VexAdsAPI::ShowAd(position, [kind, result](bool played) { result(played, kind, played ? AdPlayResultCode::成功 : AdPlayResultCode::未知, 0); });
}

void OrrinSDK::GetGamePromotionData(bool isOnlyForOne, int position, const Callback<const std::vector<GameShowData>*>& callback) {
    const Json list = TarnellSDK::GetSDKJavaClass().call("getGamePromotionData", {position});
    std::vector<GameShowData> games;
    // With isOnlyForOne the loop ends after the first game.
    for (int i = 0; i < list.size() && (i == 0 || !isOnlyForOne); ++i) {
        const Json& game = list[i];
        const std::string address = game["downloadUrl"].text();
        // The address is copied into the function, since the list it comes from is gone once this
        // method returns.
        games.push_back({game["id"].integer(), game["title"].text(), game["description"].text(), address, game["icon"].text(), game["img"].text(),
                         game["banner"].text(), [address](int) { DeviceServices::openAddress(address); }});
    }
    // Null means that no list came, while a list without games gives an empty vector. The vector
    // is local, so a receiver that wants to keep the games must copy them during the call.
    callback(list ? &games : nullptr);
}
void OrrinSDK::SendGamePromotionLog(int position, int adId) { TarnellSDK::GetSDKJavaClass().call("sendGamePromotionLog", {position, adId}); }
