#pragma once
#include "game/ads/publishing/OrrinSDK.h"

// What the player gets for watching a video. Without an item or a count there is nothing to grant.
struct VideoReward {
    int itemId = 0, count = 0;

    void grant() const;                                                    // adds it to what the player owns, and announces it in a tip
    void settle(bool played, PushType kind, AdPlayResultCode code) const;  // grants it, or tells the player why the video failed
    static const char* nameOf(AdPlayResultCode code);
};
