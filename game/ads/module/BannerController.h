#pragma once
#include "game/core/Callback.h"
struct AdDetail;

// Remembers the last request for a banner, and shows each banner that is loaded after it in the same place.
struct BannerController {
    bool isBannerShowRequest = false, autoShowWhenLoaded = true;
    const AdDetail* mCurrentBannerItem = nullptr;
    int mCurrentPosition = 0;
    std::string bgColor;
    bool bottom = false;
    CallBack_Void_B mCallback;

    void request(int pos, const std::string& colour, bool atBottom, const CallBack_Void_B& callback);
    void doCheckReplace(const AdDetail* item) { mCurrentBannerItem = item; }
    void onBannerLoaded() const;
};
