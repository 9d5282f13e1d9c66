#pragma once
#include "game/ads/module/AdType.h"
#include <string>
class Json;

// One advert that a network can deliver. Units are compared by address: PushDataManager owns them for good.
struct AdDetail {
    std::string mAdPlat;    // the network
    float mAdUnitECPM = 0;  // what it earns: the best is loaded and shown first
    int mAdUnitLimit = 0;   // plays a day
    AdType mAdUnitType = AdType::Null;
    std::string mAdAppID, mAdAppKey, mAdUnitID;
    AdType mPoolType = AdType::Null;
    // Of a banner
    bool bottom = false;
    std::string bgColor, offsetX, offsetY;

    std::string key() const { return mAdPlat + "_" + mAdUnitID; }
    Json toJson(AdType poolType) const;  // the platform echoes this in each event
    std::string ToString() const;        // without the app key
};

// At one position: how often an interstitial comes, in percent, and how many adverts a day.
struct AdCoverParam {
    int position = 0, mPushRate = 0, maxPlayTimeOneDay = 0;
    std::string ToString() const;
};
