#pragma once
#include "engine/scene/Component.h"
#include "game/ads/publishing/AdPlayResult.h"
#include "game/core/Callback.h"

// Turns the coded advert results of a platform into one event. A payload is a PushType as a number; in the last two
// messages "_" and a value follow it.
class QelAdResultCallback : public Component {
public:
    ::Callback<bool, PushType, AdPlayResultCode, float> OnResultEvt;

    void OnSuccess(const std::string& kind) { raise("OnSuccess", kind, true, AdPlayResultCode::成功); }
    void OnVIPSkip(const std::string& kind) { raise("OnSuccess", kind, true, AdPlayResultCode::VIP跳过); }
    void OnFail(const std::string& kind) { raise("OnFail", kind, false, AdPlayResultCode::未知); }
    void OnSkip(const std::string& kind) { raise("OnSkip", kind, false, AdPlayResultCode::跳过); }
    void OnNoData(const std::string& kind) { raise("OnNoData", kind, false, AdPlayResultCode::无数据); }
    void OnPlaying(const std::string& kind) { raise("OnPlaying", kind, false, AdPlayResultCode::其他广告播放中); }
    void OnLimit(const std::string& kind) { raise("OnLimit", kind, false, AdPlayResultCode::上限); }
    void OnCD(const std::string& payload) { raise("OnCD:" + payload, payload, false, AdPlayResultCode::CD); }
    void OnOrrinWallReward(const std::string& payload) { raise("OnOrrinWallReward:" + payload, payload, true, AdPlayResultCode::成功); }
    static const char* toString() { return "[QelAdResultCallback]"; }
    static void describe(Description<QelAdResultCallback>& d);

private:
    void raise(const std::string& line, std::string_view payload, bool result, AdPlayResultCode code) const;
};
