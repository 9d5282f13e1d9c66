/*
 * Writes units and positions out, as JSON for the platform and as text for people to read.
 */
#include "game/ads/module/AdDetail.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"

// Carries the pool beside the unit's own kind, since the configuration states the two separately
// and they may differ.
Json AdDetail::toJson(AdType poolType) const {
    return Json::object()
        .with("channel", mAdPlat)
        .with("ecpm", double(mAdUnitECPM))
        .with("limit", mAdUnitLimit)
        .with("unitType", int(mAdUnitType))
        .with("appId", mAdAppID)
        .with("appKey", mAdAppKey)
        .with("unit", mAdUnitID)
        .with("pool", int(poolType));
}

std::string AdDetail::ToString() const {
    return textOf("广告平台[{}] 广告类型[{}] 广告ID[{}] 广告单元[{}] 日上限[{}] ECPM[{}] ", mAdPlat, kindName(mAdUnitType), mAdAppID, mAdUnitID,
                  mAdUnitLimit, mAdUnitECPM);
}

std::string AdCoverParam::ToString() const { return textOf("位置[{}] 概率[{}] 日限定次数[{}] ", position, mPushRate, maxPlayTimeOneDay); }
