/*
 * Turns the result of an advert into an item with a tip, or into a tip with the reason of the
 * failure. Only a failed video is explained; a failed advert of another kind passes silently.
 */
#include "game/ads/VideoReward.h"
#include "engine/base/Text.h"
#include "game/core/ItemManager.h"
#include "game/core/Tips.h"

static const char* reasonOf(AdPlayResultCode code) {
    switch (code) {
    case AdPlayResultCode::CD: return "广告CD正在运输途中，请稍候再试！";
    case AdPlayResultCode::上限: return "今天视频已看完，明天再来!";
    default: return "视频未加载完毕或播放失败!";
    }
}

void VideoReward::grant() const {
    if (itemId == 0 || count == 0)
        return;
    ItemManager::instance->AddItem(itemId, count);
    Tips::show(textOf("恭喜获得{}{}", count, ItemManager::instance->GetItem(itemId).name));
}
void VideoReward::settle(bool played, PushType kind, AdPlayResultCode code) const {
    if (played)
        grant();
    else if (kind == PushType::Video)
        Tips::show(reasonOf(code));
}

const char* VideoReward::nameOf(AdPlayResultCode code) {
    static constexpr const char* NAMES[] = {"成功", "VIP跳过", "CD", "上限", "其他广告播放中", "无数据", "跳过", "未知"};
    // The names stand in the order of AdPlayResultCode; a value outside it reads as 未知.
    return NAMES[code >= AdPlayResultCode::成功 && code <= AdPlayResultCode::未知 ? int(code) : int(AdPlayResultCode::未知)];
}
