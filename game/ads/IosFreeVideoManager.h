#pragma once
#include "game/core/Callback.h"

// Rewarded videos as the screens of the iOS edition use them. The other editions use OrrinSDKAssist.
struct IosFreeVideoManager {
    static bool IsCanShowAd() { return true; }
    // Plays the video, grants the item (0: none), and shows the result in a tip. The callback is called only if it was watched.
    // Returns false if there is no video to show.
    static bool PlayVideo(int pos, int itemId, int itemCount, const CallBack_Void& callBack);
};
