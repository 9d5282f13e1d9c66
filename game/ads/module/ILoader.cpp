/*
 * Keeps the units of each pool in three lists, ready, loading and failed, with a count and a time
 * of failure beside them. A load passes through AddLoading() and then loadResult(), which takes
 * the unit off the loading list and either clears its failures or adds one. The failed list is a
 * pause of 30 seconds; the count lasts until a success or ResetFailStatus().
 */
#include "game/ads/module/ILoader.h"
#include "game/ads/module/AdModule.h"
#include <algorithm>

static constexpr long long PARKED = 30'000;  // milliseconds

static long long secondsNow() { return Clock::now().ticks / DateTime::SECOND; }

std::string ILoader::keyOf(const char* setting, AdType poolType) { return textOf("{}_{}", setting, int(poolType)); }
int ILoader::settingOf(const char* setting, AdType poolType) { return ads().store.GetInt(keyOf(setting, poolType), USUAL_SIZE); }
int ILoader::GetResetDelay() { return ads().store.GetInt(RESET_DELAY, USUAL_RESET_DELAY); }

bool ILoader::holds(const std::vector<AdDetail*>& units, const AdDetail* unit) { return std::ranges::count(units, unit) > 0; }
const std::vector<AdDetail*>& ILoader::Items(AdType poolType) {
    static const std::vector<AdDetail*> NONE;
    // Empty means not copied yet, the state that takePoolsAnew() brings back.
    if (_items.empty())
        _items = ads().config.copyAds();
    const auto pool = _items.find(poolType);
    return pool == _items.end() ? NONE : pool->second;
}

void ILoader::addReady(AdType poolType, AdDetail* unit) {
    if (!AdHelper::isPushItemHasPlayTimeToday(*unit) || isInReadyList(poolType, unit))
        return;
    Readys[poolType].push_back(unit);
    // Highest mAdUnitECPM first; units of equal value stay in order of arrival.
    std::ranges::stable_sort(Readys[poolType], std::greater(), &AdDetail::mAdUnitECPM);
}
bool ILoader::RemoveReady(AdType poolType, AdDetail* unit) {
    std::erase(Readys[poolType], unit);
    return !Readys[poolType].empty();
}
void ILoader::AddLoading(AdType poolType, AdDetail* unit) {
    if (!isInLoadings(poolType, unit))
        Loadings[poolType].push_back(unit);
}

void ILoader::loadResult(bool result, AdType poolType, AdDetail* unit) {
    if (!unit)
        return;
    failTimeMap.erase(unit);
    std::erase(Loadings[poolType], unit);
    if (result) {
        // A success may come after a timeout that was counted as a failure. It then clears that
        // count and ends the pause early.
        LoadFailTimesMap.erase(unit->key());
        std::erase(Fails[poolType], unit);
        return ads().loading.notifyLog("{}, 加载成功[{}, {}]， 清除失败次数", unit->key(), kindName(poolType), kindName(unit->mAdUnitType));
    }
    const int failures = ++LoadFailTimesMap[unit->key()];
    ads().loading.notifyLog("{}, 加载失败[{}, {}]， 当前失败次数为: {}", unit->key(), kindName(poolType), kindName(unit->mAdUnitType), failures);
    failTimeMap[unit] = secondsNow();
    Fails[poolType].push_back(unit);
    ads().timers().WaitForMillSeconds(PARKED, [=, this] {
        // Finds nothing, and logs nothing, if a success or a reset has taken the unit off before.
        if (std::erase(Fails[poolType], unit))
            ads().loading.notifyLog("[{}, {}]失败30s, 被移除失败列表", kindName(unit->mAdUnitType), unit->mAdUnitID);
    });
}

void ILoader::ResetFailStatus() {
    // The usual 5 minutes give 300 seconds. A setting of 0 or less turns resets off.
    const long long delay = GetResetDelay() * 60LL;
    if (delay <= 0)
        return;
    std::erase_if(failTimeMap, [&](const auto& failure) {
        const auto [unit, time] = failure;
        // A failure is kept while its pool has a unit ready or loading. Otherwise, with a delay of
        // 300, one from second 1000 is forgiven from second 1300 on.
        if (held(unit->mPoolType) > 0 || secondsNow() - time < delay)
            return false;
        LoadFailTimesMap.erase(unit->key());
        std::erase(Fails[unit->mPoolType], unit);
        ads().loading.notifyLog("可重新加载: {}", unit->key());
        return true;
    });
}

int ILoader::getLoadFailTimes(const AdDetail* unit) const {
    const auto found = LoadFailTimesMap.find(unit->key());
    return found == LoadFailTimesMap.end() ? 0 : found->second;
}
long long ILoader::getLastLoadFailTime(AdDetail* unit) const {
    const auto found = failTimeMap.find(unit);
    return found == failTimeMap.end() ? -1 : found->second;
}
