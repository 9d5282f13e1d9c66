/*
 * Asks the platform for the advert configuration, keeps units loaded ahead and hands a ready one
 * to a show. Once a second interfaceStep drives this: while there are no pools it asks for the
 * configuration, and look then times out, revives and loads the units of each pool. A unit goes
 * from Idle through Loading to Ready, and back to Idle when shown; a failed load parks it as
 * Failed. Each event carries back the record sent with the unit, by which config.unit finds it
 * again. Intervals are measured in the stage's interface time, days by the server's clock.
 */
#include "game/ads/VexAdsAPI.h"
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/core/PlayerUtils.h"

static constexpr const char *KEY_LAST_CONFIG = "ad_config_cache_pre", *KEY_VIP = "__ad_vip__";
static constexpr int MOST_REQUESTS = 3;
static constexpr double REQUEST_AGAIN = 30, LOOK = 1;    // seconds
static constexpr double BUSY = 3;                        // after a show, before another of its kind
static constexpr double LOADING = 60, PARKED = 30;       // a unit loads at most so long, and rests after a failure
static constexpr double SHOWING = 300, AFTER_CLOSE = 3;  // then nobody waits for its result any more

Ref<VexAdsAPI> VexAdsAPI::instance;
void VexAdsAPI::describe(Description<VexAdsAPI>& d) { MESSAGES(d, onAdConfig, onClose, onLoadSuccess, onLoadFail, onPlaySuccess, onPlayFail); }

static double now() { return Stage::current().interfaceTime; }
// The day follows the server, not the device: with serverAhead at 3600, a clock showing 23:30
// already counts for the next day.
std::string VexAdsAPI::today() const { return (Clock::now() + serverAhead).dayText(); }

void VexAdsAPI::created() {
    instance = this;
    networks = PlatformClass(PlatformClass::Adverts);
    networks.call("setEventObjName", {node().name});
}

// What the server wants

void VexAdsAPI::requestConfig() {
    // Requests are at least 30 seconds apart and three at most; onAdConfig ends them early by
    // setting the count to its limit.
    if (requests == MOST_REQUESTS || now() < nextRequest)
        return;
    ++requests;
    nextRequest = now() + REQUEST_AGAIN;
    networks.call("getAdConfig", {node().name, "onAdConfig"});
}
void VexAdsAPI::onAdConfig(const std::string& reply) {
    if (!config.pools.empty())
        return;  // it came twice
    std::string text = reply;
    if (!reply.empty())
        ScrambledValues::Save(KEY_LAST_CONFIG, reply);
    else if (text = ScrambledValues::GetString(KEY_LAST_CONFIG); text.empty())
        text = networks.call("getDefaultAdConfig").text();
    if (text.empty())
        return;  // and is asked for again
    requests = MOST_REQUESTS;
    Json answer;
    if (!Json::read(text, answer) || !config.read(answer))
        return logWarning("the advert server's answer is refused or damaged");
    // Only a fresh reply may set the clock, since the time in a stored one has passed and would
    // put the day back.
    if (DateTime theirs; !reply.empty() && DateTime::read(answer["dt"].text(), theirs))
        serverAhead = theirs.secondsSince(Clock::now());
    for (AdPool& pool : config.pools)
        std::erase_if(pool.units, [this](const AdDetail& unit) { return !networks.call("hasAdType", {unit.mAdPlat, int(unit.mAdUnitType)}).flag(); });
}

// Loading ahead

bool VexAdsAPI::hasPlays(const AdDetail& unit) { return counts.count(unit.key(), today()) < unit.mAdUnitLimit; }

void VexAdsAPI::interfaceStep(float) {
    if (!networks || now() < nextLook)
        return;
    nextLook = now() + LOOK;
    if (config.pools.empty())
        requestConfig();
    for (AdPool& pool : config.pools)
        look(pool);
}
void VexAdsAPI::look(AdPool& pool) {
    int held = 0;  // ready, or on their way
    for (AdDetail& unit : pool.units) {
        // Without this, a unit whose network stays silent would count as held for good and keep
        // others from loading.
        if (unit.state == AdDetail::Loading && now() > unit.since + LOADING)
            fail(unit);
        if (unit.whenPlayed && now() > unit.shown + SHOWING)
            std::exchange(unit.whenPlayed, {})(false);
        held += unit.state == AdDetail::Loading || unit.state == AdDetail::Ready;
    }
    for (AdDetail& unit : pool.units) {
        if (unit.state != AdDetail::Failed)
            continue;
        // With nothing held, units that used up their retries get a new start: a resetDelay of 5
        // clears the count after 300 seconds, and the next test can make the unit Idle in the same
        // pass.
        if (held == 0 && config.resetDelay > 0 && now() > unit.since + config.resetDelay * 60)
            unit.failures = 0;
        if (now() > unit.since + PARKED && unit.failures < pool.retryTimes)
            unit.state = AdDetail::Idle;
    }
    // Loading goes by batches and may pass cacheSize: with 1 held, a cacheSize of 2 and a
    // batchSize of 3, up to 4 units are then held.
    if (held < pool.cacheSize)
        load(pool);
}
static Json recordOf(const AdDetail& unit, AdType pool) {
    return Json::object()
        .with("channel", unit.mAdPlat)
        .with("type", int(unit.mAdUnitType))
        .with("appId", unit.mAdAppID)
        .with("appKey", unit.mAdAppKey)
        .with("unit", unit.mAdUnitID)
        .with("revert", unit.toJson(pool));
}
void VexAdsAPI::load(AdPool& pool) {
    Json units = Json::list();
    // A unit still waiting for the result of its show is left out, so that its callback and
    // position are not replaced by those of a next show.
    for (AdDetail& unit : pool.units)
        if (units.size() < pool.batchSize && unit.state == AdDetail::Idle && !unit.whenPlayed && hasPlays(unit)) {
            unit.state = AdDetail::Loading;
            unit.since = now();
            units.add(recordOf(unit, pool.type));
        }
    if (units.size())
        networks.call("LoadAd", {int(pool.type), units.write()});
}
void VexAdsAPI::fail(AdDetail& unit) {
    unit.state = AdDetail::Failed;
    unit.since = now();
    ++unit.failures;
}

// Events of the networks, each with the unit as it was sent

static Json unitOf(const std::string& event) {
    Json told;
    Json::read(event, told);
    return told["revert"];
}
void VexAdsAPI::onLoadSuccess(const std::string& event) {
    AdType pool;
    if (AdDetail* unit = config.unit(unitOf(event), pool); unit && hasPlays(*unit)) {
        unit->state = AdDetail::Ready;
        unit->failures = 0;
    }
}
void VexAdsAPI::onLoadFail(const std::string& event) {
    AdType pool;
    // A failure reported after look has already timed the unit out must not count twice.
    if (AdDetail* unit = config.unit(unitOf(event), pool); unit && unit->state == AdDetail::Loading)
        fail(*unit);
}
void VexAdsAPI::played(const std::string& event, bool success) {
    AdType pool;
    AdDetail* unit = config.unit(unitOf(event), pool);
    if (!unit || !unit->whenPlayed)
        return;  // nobody waits for it, or it came twice
    // Plays are counted before the callback runs, so a screen that asks there for another video
    // gets the new count.
    if (success) {
        counts.add(unit->key(), today());
        counts.add(std::to_string(unit->position), today());
    }
    // The field is emptied before the call: a repeated event then finds nobody waiting, and a show
    // begun inside the callback keeps its own.
    std::exchange(unit->whenPlayed, {})(success);
}
void VexAdsAPI::onClose(const std::string& event) {
    AdType pool;
    // Moves the start back so that look gives up in 3 seconds: closed at 1000, shown becomes 703,
    // and 703 + 300 is 1003.
    if (AdDetail* unit = config.unit(unitOf(event), pool))
        unit->shown = now() - SHOWING + AFTER_CLOSE;  // a result may still follow
}

// May it be shown?

bool VexAdsAPI::canPlayToday(int pos, AdType type) {
    if (Platform::isTestMode())
        return true;
    AdPool* pool = instance ? instance->config.pool(type) : nullptr;
    if (!pool)
        return false;
    // An interstitial needs an entry for its position and plays left there; a video needs only a
    // unit with plays left. Whether a unit is loaded does not matter here.
    if (type == AdType::AD) {
        const AdCoverParam* at = instance->config.at(pos);
        if (!at || instance->counts.count(std::to_string(pos), instance->today()) >= at->maxPlayTimeOneDay)
            return false;
    }
    for (const AdDetail& unit : pool->units)
        if (instance->hasPlays(unit))
            return true;
    return false;
}
bool VexAdsAPI::checkCanShowEnter(AdType type, int pos) {
    // Outside test mode a true canPlayToday proves that the instance and the pool exist, so both
    // are used here without a check.
    return canPlayToday(pos, type) && (Platform::isTestMode() || instance->config.pool(type)->allows(pos));
}

AdStatus VexAdsAPI::decide(int position, AdType type, AdDetail*& unit) {
    if (config.pools.empty())
        return AdStatus::NO_CONFIG;
    if (now() < busyUntil[int(type)])
        return AdStatus::PLAYING;
    const AdCoverParam* at = config.at(position);
    if (at && counts.count(std::to_string(position), today()) > at->maxPlayTimeOneDay)
        return AdStatus::PALY_TIMES_LIMIT;
    if (type == AdType::AD) {
        if (Preferences::current().getInt(KEY_VIP) == 1)
            return AdStatus::VIP;
        if (!at)
            return AdStatus::NO_ADVANCE;
        // A rate of 30 lets draws up to 30 pass and skips those from 31 on.
        if (Random::current().range(1, 101) > at->mPushRate)
            return AdStatus::RATE_SKIP;
    }
    if (AdPool* pool = config.pool(type))
        for (AdDetail& ready : pool->units)
            if (ready.state == AdDetail::Ready) {
                unit = &ready;
                return AdStatus::READY;
            }
    return AdStatus::NO_READY;
}
void VexAdsAPI::show(int position, AdType type, AdDetail& unit, const CallBack_Void_B& callback) {
    std::exchange(unit.whenPlayed, callback)(false);  // who waited for its last show without an end
    unit.state = AdDetail::Idle;
    unit.position = position;
    unit.shown = now();
    busyUntil[int(type)] = now() + BUSY;
    // Comes last, so that an event sent during the call finds the callback and the position in
    // place.
    networks.call("ShowAd", {position, recordOf(unit, type).write()});
}
AdStatus VexAdsAPI::ShowAd(int position, const CallBack_Void_B& callback) {
    if (Platform::isTestMode()) {
        callback(true);
        return AdStatus::READY;
    }
    const AdType type = position < 0 ? AdType::Video : AdType::AD;
    AdDetail* unit = nullptr;
    const AdStatus status = instance ? instance->decide(position, type, unit) : AdStatus::NO_CONFIG;
    if (status != AdStatus::READY) {
        logDetail("no advert at {}: {}", position, int(status));
        callback(false);
        return status;
    }
    instance->show(position, type, *unit, callback);
    return AdStatus::PLAYING;
}
