/*
 * Keeps the pools filled by reacting to events and timers. startLoad() takes units from the
 * loader, marks them as loading, gives each a timeout and passes them to the platform. A result or
 * the timeout ends the load in loadResult() and can lead to the next startLoad(), at once or a
 * minute later through retryLater(). Play results are logged and counted, and a close can refill
 * the pool. startInit() must run only once: a second call would double the listeners and the chain
 * of minute timers.
 */
#include "game/ads/module/LoaderManager.h"
#include "engine/base/Allocations.h"
#include "game/ads/module/AdModule.h"
#include "game/ads/module/VideoEvents.h"

static constexpr long long MINUTE = 60'000;  // of a load's timeout, and between retries and resets

static AdDetail* unitOf(const EventData& event) { return ads().config.findAdDetail(event.poolType, event.channel, event.unit); }
static std::string reasonOf(const EventData& event) { return textOf("{}_{}", event.code, event.message); }

bool LoaderManager::wantsLog() const { return LogEvent || ads().log.openLog; }
void LoaderManager::writeLog(const std::string& line) const {
    LogEvent(line);
    ads().log.logI("{}", line);
}

void LoaderManager::startInit() {
    resetFailuresLater();
    LoadEvents& events = ads().events();
    events.LoadResultEvent.push_back([this](bool loaded, const EventData& event) { onLoadResult(loaded, event); });
    // LoadEvents runs this listener before it answers the caller, so a request made from his
    // callback already meets the new counts.
    events.PlayResultEvent.push_back([this](bool played, int position, const EventData& event) { onPlayResult(played, position, event); });
    events.ShowEvent.push_back([](int position, const EventData& event) {
        ads().platform.bridge().SendNimLog(event.channel, event.poolType, position, advertName(event.poolType), event.unit);
    });
    events.CloseEvent.push_back([this](int, const EventData& event) { onClose(event); });
    startAll("start");
}
void LoaderManager::startAll(const char* tag) {
    // Runs through the values 0 to 8; Null, at −1, stays out.
    for (int kind = int(AdType::AD); kind <= int(AdType::FloatIcon); ++kind)
        startLoad(AdType(kind), tag);
}

// Each minute. The server's midnight may come later than the calendar's.
void LoaderManager::resetFailuresLater() {
    ads().timers().WaitForMillSeconds(MINUTE, [this] {
        notifyLog("重置广告失败状态");
        // Starts no load itself. A unit that it frees can be chosen at the next startLoad() of its
        // pool.
        _loader.ResetFailStatus();
        takeRested();
        // A timer fires once, so each run has to set the next.
        resetFailuresLater();
    });
}
void LoaderManager::takeRested() {
    if (!ads().config.addRested())
        return;
    // The loader works on its own copy of the pools. Unless that is dropped first, startAll()
    // wouldn't see the added units.
    _loader.takePoolsAnew();
    startAll("new day");
}
void LoaderManager::beginDay() {
    takeRested();
    // The waiting timers aren't stopped. Each still calls startLoad() when its minute is over,
    // which ends early if NeedCacheNext() then says no.
    for (const AdType poolType : std::set(retrying))  // else a screen would offer for a minute what isn't loaded yet
        startLoad(poolType, "new day");
}

// --- Loading ---

void LoaderManager::startLoad(AdType poolType, const char* tag) {
    Allocations::noteUnsteady();
    notifyLog("[{}]开始加载广告池: {}", tag, kindName(poolType));
    if (!_loader.NeedCacheNext(poolType))
        return notifyLog("当前不需要再缓存广告， 本次请求终止[{}]", kindName(poolType));
    const std::vector<AdDetail*> units = _loader.getNextLoadItems(poolType);
    if (units.empty()) {
        notifyLog("当前没有可以缓存的广告版位， 本次请求终止[{}]， 等1分钟之后进行重新尝试", kindName(poolType));
        return retryLater(poolType);
    }
    for (AdDetail* unit : units) {
        LoadAdEvent(poolType, *unit);
        _loader.AddLoading(poolType, unit);
        loadTimeoutTimers[unit] = ads().timers().WaitForMillSeconds(MINUTE, [=, this] { onTimeout(poolType, unit); });
    }
    // Called after the loop, so that a result arriving during this call finds each unit marked as
    // loading, with a timeout to stop.
    ads().platform.bridge().LoadAd(poolType, units);
}

// One timer for each pool: otherwise every event would start another endless chain of retries.
void LoaderManager::retryLater(AdType poolType) {
    // insert() reports false for a pool that is waiting already, and then no second timer is set.
    if (retrying.insert(poolType).second)
        ads().timers().WaitForMillSeconds(MINUTE, [=, this] {
            // Must go first: if startLoad() again finds no units, retryLater() would otherwise
            // take the pool for waiting and set no timer.
            retrying.erase(poolType);
            startLoad(poolType, "retry");
        });
}

void LoaderManager::onTimeout(AdType poolType, AdDetail* unit) {
    notifyLog("[{}, {}, {}] 加载超时， 尝试下一家加载", unit->mAdPlat, kindName(unit->mAdUnitType), unit->mAdUnitID);
    // Puts the unit on the failed list before startLoad() chooses again. The timer's entry must go
    // before that too, since a new load of the same unit would store its own there.
    _loader.loadResult(false, poolType, unit);
    loadTimeoutTimers.erase(unit);
    startLoad(poolType, "timeout");
}

void LoaderManager::onLoadResult(bool loaded, const EventData& event) {
    AdDetail* unit = unitOf(event);
    // The unit is ready before onBannerLoaded() runs, since that may ask for a banner at once.
    if (unit && loaded)
        _loader.addReady(event.poolType, unit);
    if (unit && loaded && event.poolType == AdType::Banner)
        ads().banner.onBannerLoaded();
    else
        ads().platform.bridge().SendNimLog(event.channel, event.poolType, 0, unit && loaded ? "loaded" : reasonOf(event), event.unit);
    // A result for an unknown unit has been logged above, but there is no list or timer to update.
    if (!unit)
        return;
    // After a timeout there is no entry left, yet a late result still goes through loadResult()
    // below.
    if (const auto timeout = loadTimeoutTimers.extract(unit)) {
        notifyLog("[{}, {}, {}], 加载结果{} 取消加载超时等待", event.channel, kindName(event.type), event.unit, loaded);
        ads().timers().stop(timeout.mapped());
    }
    _loader.loadResult(loaded, event.poolType, unit);
    // Follows loadResult(), so that the unit no longer counts as loading when the pool's need is
    // judged.
    loadNext(event);
    _loader.printStatus(event.poolType);
}

void LoaderManager::loadNext(const EventData& event) {
    // Neither a result nor a close loads another OpenScreen advert; a timeout does.
    if (event.poolType == AdType::OpenScreen)
        return notifyLog("开屏广告不尝试重新加载");
    if (!_loader.NeedCacheNext(event.poolType))
        return notifyLog("广告池{}, 不需要加载广告", kindName(event.poolType));
    // IMPATIENT_NETWORK skips the wait even when CheckCanLoadAd() says no. If startLoad() then
    // gets no units, it falls back on retryLater() itself.
    if (_loader.CheckCanLoadAd(event.poolType) || event.channel == Loader_ECPM::IMPATIENT_NETWORK)
        return startLoad(event.poolType, "result");
    notifyLog("当前没有可以加载的广告， 等1分钟之后进行重新尝试");
    retryLater(event.poolType);
}

// --- Playing ---

void LoaderManager::onPlayResult(bool played, int position, const EventData& event) {
    AdDetail* unit = unitOf(event);
    const bool success = unit && played;
    const std::string name = textOf("{}{}", advertName(event.poolType), success ? "PlaySuccess" : "PlayFail");
    IPlat& plat = ads().platform.bridge();
    plat.SendFirebaseLog(name, event.channel);
    plat.SendFirebaseLog(name + "_" + event.channel, "");
    plat.SendFacebookLog(name, event.channel);
    plat.SendNimLog(event.channel, event.poolType, position, success ? "1" : reasonOf(event), event.unit);
    if (success) {
        VideoEvents::sendEventLogs(event.channel, event.poolType);
        // Feeds the count that InternalHelper::decide() compares with the position's daily limit.
        // A failed play uses up nothing.
        AdHelper::AddAdPlayedTimesToDayAtPosition(position);
        AdHelper::AddPushItemAlreadyPlayTimesToday(*unit);
    }
    // A failed play takes the unit off as well. With isCN set, InternalHelper::show() has already
    // done it.
    if (unit && !ads().platform.isCN && event.poolType != AdType::Banner)
        removeReady(event.poolType, unit);
    if (unit)
        notifyLog("{} {}played today: {}", kindName(event.poolType), unit->ToString(), AdHelper::GetPushItemAlreadyPlayTimesToday(*unit));
    _loader.printStatus(event.poolType);
}

void LoaderManager::onClose(const EventData& event) {
    // The shown unit may have left the ready list, at the show or at its result, so the pool may
    // need another now.
    if (event.poolType != AdType::OpenScreen && _loader.NeedCacheNext(event.poolType))
        startLoad(event.poolType, "close");
}
