#include "game/shop/gifts/IosVideoGiftUI.h"
#include "engine/scene/Description.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/LogSender.h"

static constexpr const char* KEY_TAKEN = "IOSVIDEOGIFT_ISBUY";
static constexpr int GAP = 1000, DIAMONDS = 30;

bool IosVideoGiftUI::GetIsTodayBuy() { return PlayerUtils::GetInt(KEY_TAKEN) == 1; }
void IosVideoGiftUI::SaveTodayIsBuy(bool isBuy) { PlayerUtils::Save(KEY_TAKEN, int(isBuy)); }

void IosVideoGiftUI::Show(IosVideoType pos) {
    if (!GetIsTodayBuy())
        open(Depth::onTop(GAP))->m_FromPos = pos;
}
void IosVideoGiftUI::OnClickPlayVideoBtn() {
    LogSender::SendPageLog(false, "iOS视频礼包界面", "iOS视频按钮");
    IosFreeVideoManager::PlayVideo(int(m_FromPos), ItemID::Diamond, DIAMONDS, [] {
        SaveTodayIsBuy(true);
        close();
    });
}

void IosVideoGiftUI::describe(Description<IosVideoGiftUI>& d) { MESSAGES(d, OnClickPlayVideoBtn); }
