#pragma once
#include "engine/base/Clock.h"
#include "game/ads/module/AdType.h"
#include "game/core/Callback.h"

// The way into the advert module. A negative position asks for a rewarded video, any other for an interstitial.
// The methods may be called at any time; before InitSDK() there is no advert.
struct VexAdsAPI {
    static void InitSDK();
    // The callback is called exactly once: at once with false if the request is refused, else when the advert has ended.
    static AdStatus ShowAd(int position, const CallBack_Void_B& callback);
    static AdStatus ShowBanner(int position, const std::string& bgColor_argb, bool bottom, const CallBack_Void_B& callback);
    static bool canPlayToday(int pos, AdType type);
    static bool checkCanShowEnter(AdType type, int pos);  // whether a button for it may be offered at this position

    static DateTime Now();  // the calendar, by the advert server's clock once that is known
    static void setNow(DateTime now);
    static DateTime FirstInitTime();  // the day of this start
};
