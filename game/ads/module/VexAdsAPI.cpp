/*
 * Guards the advert module: each request is checked for closed adverts, test mode and a present
 * module before it reaches the decision part. A refusal answers the callback with false at once.
 * It also keeps the module's calendar, as an offset from the device's clock.
 */
#include "game/ads/module/VexAdsAPI.h"
#include "engine/base/Logging.h"
#include "engine/data/Preferences.h"
#include "game/ads/module/AdModule.h"
#include "game/sdk/ServiceBridge.h"

static constexpr const char* STARTED_ON = "firstEnterGameTime";

static bool isClosed() { return AdModule::instance && ads().closeAds; }
static AdStatus refuse(AdStatus status, const CallBack_Void_B& callback) {
    callback(false);
    return status;
}

void VexAdsAPI::InitSDK() {
    logDetail("Init Ads Module");
    // The exchange comes last, so a call made while adverts are closed doesn't set begun, and a
    // later one can still start the module.
    if (!AdModule::instance || isClosed() || std::exchange(ads().begun, true))
        return;
    // Written anew at each start, which is why FirstInitTime gives the day of this start.
    Preferences::current().setText(STARTED_ON, Clock::now().dayText());
    ads().decision.init();
}

AdStatus VexAdsAPI::ShowAd(int position, const CallBack_Void_B& callback) {
    if (isClosed())
        return refuse(AdStatus::ERROR, callback);
    // Tested before the instance, so test mode succeeds even without the module.
    if (Platform::isTestMode()) {
        callback(true);
        return AdStatus::READY;
    }
    if (!AdModule::instance)
        return refuse(AdStatus::NO_CONFIG, callback);
    return ads().decision.showAd(position, position < 0 ? AdType::Video : AdType::AD, false, "", callback);
}

AdStatus VexAdsAPI::ShowBanner(int position, const std::string& bgColor_argb, bool bottom, const CallBack_Void_B& callback) {
    if (!AdModule::instance || isClosed())
        return refuse(AdStatus::ERROR, callback);
    ads().log.logI("ShowBanner: {}, {}", bottom, bgColor_argb);
    ads().banner.request(position, bgColor_argb, bottom, callback);
    return ads().decision.showAd(position, AdType::Banner, bottom, bgColor_argb, callback);
}

bool VexAdsAPI::canPlayToday(int pos, AdType type) {
    return !isClosed() && (Platform::isTestMode() || (AdModule::instance && ads().config.checkCanPlayToday(pos, type)));
}
bool VexAdsAPI::checkCanShowEnter(AdType type, int pos) {
    return canPlayToday(pos, type) && (Platform::isTestMode() || InternalHelper::checkCanShowAdEnter(type, pos));
}

DateTime VexAdsAPI::Now() { return Clock::now() + (AdModule::instance ? ads().serverAhead : 0); }
// Stores the difference in seconds: if the server says 10:05 when the device says 10:00,
// serverAhead is 300, and Now() gives 11:05 at 11:00.
void VexAdsAPI::setNow(DateTime now) { ads().serverAhead = now.secondsSince(Clock::now()); }
DateTime VexAdsAPI::FirstInitTime() {
    DateTime day;
    return DateTime::read(Preferences::current().getText(STARTED_ON), day) ? day : Clock::now();
}
