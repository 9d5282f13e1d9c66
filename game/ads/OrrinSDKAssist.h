#pragma once
#include "game/core/Callback.h"

// Where the game offers a video for a reward.
enum class IosVideoType { 视频礼包 = -1, 选人界面 = -2, 商店界面 = -3, 在线奖励 = -4, 武器界面 = -5, 复活界面 = -6, 选关界面 = -7, 二次确认框 = -8 };

constexpr int VIDEO_DIAMONDS = 10;  // for one video; the gift box of the iOS edition (IosVideoGiftUI) pays more

// Videos and adverts, as screens use them:
//
//     btnVideo->node().setActive(OrrinSDKAssist::isADVideoOpen(IosVideoType::商店界面));
//     OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::商店界面), ItemID::Diamond, VIDEO_DIAMONDS, {this, &ShopUI::onVideo});
struct OrrinSDKAssist {
    static void InitSDK();  // once, at the start
    static bool isAdsOpen();
    static void showAdvert(int position);         // between two screens, without a reward, in every edition that has adverts
    static bool isADVideoOpen(IosVideoType pos);  // ask it each time the screen is shown
    // Plays the video and grants the item (0: none). A tip announces the item, or why the video failed. The callback comes
    // once, maybe within this call, with true if it was watched. Positions from 0 are adverts between two screens, without a tip.
    // Returns false if there is no video to show: then what it would have saved must be for sale.
    static bool AndroidPlayVideo(int pos, int itemId, int itemCount, CallBack_Void_B callBack);
};
