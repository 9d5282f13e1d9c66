#pragma once
#include "engine/base/Clock.h"
#include "game/ads/module/PushDataManager.h"

// Keeps track of which units are ready, loading, or parked after a failure, and of how often each has failed.
// A derived class is the policy that says what to load next.
class ILoader {
public:
    // Settings in the counter store. All but the reset delay exist for each pool.
    static constexpr const char *RETRIES = "retryTimes", *BATCH = "batchSize", *CACHE = "readyCacheSize", *RESET_DELAY = "resetDelay";
    static constexpr int USUAL_SIZE = 3, USUAL_RESET_DELAY = 5;  // the delay in minutes
    static std::string keyOf(const char* setting, AdType poolType);
    static int settingOf(const char* setting, AdType poolType);
    static int GetResetDelay();

    virtual ~ILoader() = default;
    virtual std::vector<AdDetail*> getNextLoadItems(AdType poolType) = 0;
    virtual AdDetail* getNextReadyAd(AdType poolType) = 0;
    virtual bool NeedCacheNext(AdType poolType) = 0;
    virtual bool CheckCanLoadAd(AdType poolType) = 0;
    virtual void printStatus(AdType poolType) = 0;

    void addReady(AdType poolType, AdDetail* unit);     // unless its plays of the day are used up
    bool RemoveReady(AdType poolType, AdDetail* unit);  // true if others remain
    void AddLoading(AdType poolType, AdDetail* unit);
    void loadResult(bool result, AdType poolType, AdDetail* unit);
    void ResetFailStatus();                   // forgives old failures in the pools that have run dry
    void takePoolsAnew() { _items.clear(); }  // after the configuration has gained units

    bool isInLoadings(AdType poolType, const AdDetail* unit) { return holds(Loadings[poolType], unit); }
    bool isInFailList(AdType poolType, const AdDetail* unit) { return holds(Fails[poolType], unit); }
    bool isInReadyList(AdType poolType, const AdDetail* unit) { return holds(Readys[poolType], unit); }
    int getLoadFailTimes(const AdDetail* unit) const;
    long long getLastLoadFailTime(AdDetail* unit) const;  // seconds of the calendar; −1 if it hasn't failed

protected:
    const std::vector<AdDetail*>& Items(AdType poolType);  // the working copy of a pool
    int held(AdType poolType) { return int(Readys[poolType].size() + Loadings[poolType].size()); }
    PushDataManager::Pools Readys, Loadings, Fails;

private:
    static bool holds(const std::vector<AdDetail*>& units, const AdDetail* unit);
    PushDataManager::Pools _items;
    std::map<AdDetail*, long long> failTimeMap;
    std::map<std::string, int> LoadFailTimesMap;
};
