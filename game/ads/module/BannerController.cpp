/*
 * Stores a request's arguments and hands them to ShowBanner() again at each load; until a first
 * request has come, a load shows nothing.
 */
#include "game/ads/module/BannerController.h"
#include "game/ads/module/VexAdsAPI.h"

void BannerController::request(int pos, const std::string& colour, bool atBottom, const CallBack_Void_B& callback) {
    isBannerShowRequest = true;
    mCurrentPosition = pos;
    bgColor = colour;
    bottom = atBottom;
    mCallback = callback;
}

void BannerController::onBannerLoaded() const {
    if (isBannerShowRequest && autoShowWhenLoaded)
        VexAdsAPI::ShowBanner(mCurrentPosition, bgColor, bottom, mCallback);
}
