/*
 * Builds the JSON record in which a unit is described to the platform, with the unit's own record
 * nested inside.
 */
#include "game/ads/module/IPlat.h"
#include "engine/data/Json.h"

Json IPlat::ToJson(AdType poolType, const AdDetail& detail) {
    Json record = Json::object()
                      .with("channel", detail.mAdPlat)
                      .with("type", int(detail.mAdUnitType))
                      .with("appId", detail.mAdAppID)
                      .with("appKey", detail.mAdAppKey)
                      .with("unit", detail.mAdUnitID)
                      .with("bottom", detail.bottom)
                      .with("bgColor", detail.bgColor);
    if (!detail.offsetX.empty() && !detail.offsetY.empty())
        record.with("offsetX", detail.offsetX).with("offsetY", detail.offsetY);
    // EventData::parse() looks for the unit under this same key, so the two must agree.
    return record.with("revert", detail.toJson(poolType));
}
