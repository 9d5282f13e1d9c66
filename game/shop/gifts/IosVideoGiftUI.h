#pragma once
#include "game/ads/OrrinSDKAssist.h"
#include "game/ui/GameScreen.h"

// Diamonds for one video, on iOS.
class IosVideoGiftUI : public GameScreen<IosVideoGiftUI> {
public:
    static constexpr const char* Name = "IosVideoGiftUI";

    static void Show(IosVideoType /*pos*/) { open(Depth::onTop(1000)); }
    static void describe(Description<IosVideoGiftUI>& d);
};
