#pragma once
#include "game/ads/publishing/AdPlayResult.h"
#include "game/core/Callback.h"

// The publishing SDK's advert part. It hands the work to the advert module and codes its answers.
struct Push {
    using Result = Callback<bool, PushType, AdPlayResultCode, int>;

    static void Init();
    static bool ShowAdAndVideo(int position, const Result& resultCB);  // false: there is none to show, and the callback knows it already
    static PushType kindAt(int position) { return position < 0 ? PushType::Video : PushType::AD; }
};
