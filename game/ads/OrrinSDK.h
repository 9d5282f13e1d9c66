#pragma once
#include "game/ads/GameShowData.h"
#include "game/core/Callback.h"
#include <memory>
#include <vector>

class SDKCallback;

enum class PushType { AD = 0, Video = 1, OrrinWall = 3 };  // an advert between two screens, a video for a reward
enum class AdPlayResultCode { 成功, VIP跳过, CD, 上限, 其他广告播放中, 无数据, 跳过, 未知 };

// Adverts by position: below 0 a video for a reward, else an advert between two screens. Screens use
// OrrinSDKAssist, which also grants the reward.
struct OrrinSDK {
    using Result = Callback<bool, PushType, AdPlayResultCode, int>;
    static void Init(std::unique_ptr<SDKCallback> callback);  // a second call keeps the first callback
    static void SendStartGameLog();
    static bool hasAdType(PushType) { return true; }
    static bool checkCanDisplayVideoEnter(int position);  // whether to offer a video there now
    // The result comes exactly once: at once when the advert is refused, else when it has ended. The
    // code is 成功 or 未知, the last number 0.
    static void ShowAdAndVideo(int position, Result result);

    // The publisher's other games. It answers at once, with null where the services promote none.
    static void GetGamePromotionData(bool isOnlyForOne, int position, const Callback<const std::vector<GameShowData>*>& callback);
    static void SendGamePromotionLog(int position, int adId);
};
