#pragma once
#include "game/ads/OrrinSDKAssist.h"
#include "game/ui/GameScreen.h"

// Thirty diamonds for one video, in the iOS edition. It is offered until it has been taken once.
class IosVideoGiftUI : public GameScreen<IosVideoGiftUI> {
public:
    static constexpr const char* Name = "IosVideoGiftUI";

    static void Show(IosVideoType pos);
    static bool GetIsTodayBuy();
    static void SaveTodayIsBuy(bool isBuy);
    void OnClickPlayVideoBtn();
    static void describe(Description<IosVideoGiftUI>& d);

private:
    IosVideoType m_FromPos = IosVideoType::视频礼包;
};
