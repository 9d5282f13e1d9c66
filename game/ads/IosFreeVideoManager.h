#pragma once
#include "game/core/Callback.h"

// Rewarded videos as the screens of the iOS edition use them. The other editions use OrrinSDKAssist.
struct IosFreeVideoManager {
    static bool IsCanShowAd() { return true; }
    // Plays, grants the item (0: none) and shows a tip. The callback comes only when the video was watched; a failure is a tip.
    static void PlayVideo(int pos, int itemId, int itemCount, const CallBack_Void& callBack);
};
