#pragma once
enum class PushType { AD = 0, Video = 1, OrrinWall = 3 };  // an interstitial, a rewarded video, an offer wall
enum class AdPlayResultCode { 成功, VIP跳过, CD, 上限, 其他广告播放中, 无数据, 跳过, 未知 };
