/*
 * Turns the advert server's reply into positions and pools of units, and answers lookups in them.
 * read replaces both lists, with poolOf reading one pool and readUnit one line of it; malformed
 * units are skipped. toJson and unit belong together: the first labels an advert with its pool,
 * channel and unit ID, and the second finds the advert again when these come back.
 */
#include "game/ads/AdConfig.h"
#include "engine/base/Logging.h"
#include "engine/data/Json.h"
#include <algorithm>

Json AdDetail::toJson(AdType pool) const {
    return Json::object()
        .with("channel", mAdPlat)
        .with("ecpm", double(mAdUnitECPM))
        .with("limit", mAdUnitLimit)
        .with("unitType", int(mAdUnitType))
        .with("appId", mAdAppID)
        .with("appKey", mAdAppKey)
        .with("unit", mAdUnitID)
        .with("pool", int(pool));
}
bool AdPool::allows(int position) const {
    if (posControl.empty() || posControl == "all")
        return true;
    // With "3,7" positions 3 and 7 pass and 4 does not. "none" is ruled out by name because it is
    // no number, and what intOf makes of it could equal a position.
    for (const std::string_view allowed : Parts(posControl, ','))
        if (posControl != "none" && intOf(allowed) == position)
            return true;
    return false;
}

// Text of nothing but blanks becomes empty. The result points into the characters of the argument,
// so it must not outlive them.
static std::string_view trimmed(std::string_view text) {
    const std::size_t first = text.find_first_not_of(" \t\r\n");
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
}
// "platform|app|key|unit|kind|plays a day|worth"
static bool readUnit(const std::string& text, AdDetail& unit) {
    std::string_view fields[7];
    std::size_t count = 0;
    for (const std::string_view field : Parts(text, '|')) {
        // Fields after the seventh are counted but not kept, so a longer line is accepted and a
        // shorter one refused.
        if (count < 7)
            fields[count] = trimmed(field);
        ++count;
    }
    // A missing fifth field is still an empty view here, which gives -1, so reading it before the
    // count is checked does no harm. The unit is written only after all checks have passed.
    const int kind = intOf(fields[4], -1);
    if (count < 7 || fields[0].empty() || kind < 0)
        return false;
    unit.mAdPlat = fields[0];
    unit.mAdAppID = fields[1];
    unit.mAdAppKey = fields[2];
    unit.mAdUnitID = fields[3];
    unit.mAdUnitType = AdType(kind);
    unit.mAdUnitLimit = intOf(fields[5]);
    unit.mAdUnitECPM = floatOf(fields[6]);
    return true;
}
static AdPool poolOf(const Json& data) {
    // Without a readable type the pool gets -1, which is AdType::Null, and read then leaves it
    // out.
    AdPool pool{AdType(intOf(data["pool_type"].text(), -1))};
    pool.posControl = trimmed(data["pos_control"].text());
    pool.retryTimes = data["retryTimes"].integer(3);
    pool.batchSize = data["batchSize"].integer(3);
    pool.cacheSize = data["cacheSize"].integer(3);
    for (int i = 0; i < data["ad_detail"].size(); ++i)
        if (AdDetail unit; readUnit(data["ad_detail"][i].text(), unit))
            pool.units.push_back(unit);
        else
            logWarning("广告详情格式不正确: {} {}", int(pool.type), i);  // without its text: there are keys in it
    // Being stable, the sort keeps the server's order among equals: worths of 2, 5, 5 become the
    // two 5s as they came, then the 2.
    std::stable_sort(pool.units.begin(), pool.units.end(), [](const AdDetail& a, const AdDetail& b) { return a.mAdUnitECPM > b.mAdUnitECPM; });
    return pool;
}

bool AdConfig::read(const Json& reply) {
    if (reply["status"].text() != "1")
        return false;
    positions.clear();
    for (int i = 0; i < reply["coverParam"].size(); ++i) {
        const Json& at = reply["coverParam"][i];
        // 1 << 30 marks a site that is no number. -1 would not do, since positions can be
        // negative.
        if (const int site = intOf(at["site"].text(), 1 << 30); site != 1 << 30)
            positions.push_back({site, at["rate"].integer(), at["limit"].integer()});
    }
    resetDelay = reply["resetDelay"].integer(5);
    pools.clear();
    // pool looks among those already taken, so the first of two pools of one type wins, whereas
    // among positions the last one does.
    for (int i = 0; i < reply["data"].size(); ++i)
        if (AdPool fresh = poolOf(reply["data"][i]); fresh.type >= AdType::AD && fresh.type <= AdType::FloatIcon && !pool(fresh.type))
            pools.push_back(std::move(fresh));
    return true;
}
// The pointer leads into the vector, so it is good only until read next replaces the pools.
AdPool* AdConfig::pool(AdType type) {
    for (AdPool& pool : pools)
        if (pool.type == type)
            return &pool;
    return nullptr;
}
AdDetail* AdConfig::unit(const Json& sentBack, AdType& type) {
    // The caller gets the type even if no unit is found; it is Null when the event names no pool.
    type = AdType(sentBack["pool"].integer(-1));
    if (AdPool* owner = pool(type))
        for (AdDetail& unit : owner->units)
            if (unit.mAdPlat == sentBack["channel"].text() && unit.mAdUnitID == sentBack["unit"].text())
                return &unit;
    return nullptr;
}
const AdCoverParam* AdConfig::at(int position) const {
    for (std::size_t i = positions.size(); i-- > 0;)  // a later one replaces an earlier one
        if (positions[i].position == position)
            return &positions[i];
    return nullptr;
}
