/*
 * Picks the units of a pool that may be loaded now and says whether the pool needs more.
 * checkCanLoad is the filter that both CheckCanLoadAd and getNextLoadItems apply, so the two agree
 * on what is eligible. Nothing is sorted here: units are taken in the order Items gives them.
 */
#include "game/ads/module/Loader_ECPM.h"
#include "game/ads/module/AdModule.h"
#include <algorithm>

static constexpr int IMPATIENT_TRIES = 2;

bool Loader_ECPM::checkCanLoad(AdType poolType, const AdDetail* unit) {
    // Banners skip the daily limit; a unit of any other pool must have plays left today.
    if (poolType != AdType::Banner && !AdHelper::isPushItemHasPlayTimeToday(*unit))
        return false;
    if (isInFailList(poolType, unit) || isInLoadings(poolType, unit) || isInReadyList(poolType, unit))
        return false;
    // The limit is exclusive: with RETRIES at 3, a unit with 2 failures is tried again and one
    // with 3 is not.
    return getLoadFailTimes(unit) < (unit->mAdPlat == IMPATIENT_NETWORK ? IMPATIENT_TRIES : settingOf(RETRIES, poolType));
}
bool Loader_ECPM::CheckCanLoadAd(AdType poolType) {
    return std::ranges::any_of(Items(poolType), [&](const AdDetail* unit) { return checkCanLoad(poolType, unit); });
}

std::vector<AdDetail*> Loader_ECPM::getNextLoadItems(AdType poolType) {
    std::vector<AdDetail*> next;
    for (AdDetail* unit : Items(poolType)) {
        if (!checkCanLoad(poolType, unit))
            continue;
        next.push_back(unit);
        // The check follows the push, so an eligible unit is returned even if BATCH or CACHE is 0.
        // With BATCH 5 and CACHE 2 the list ends at 3 units, one more than CACHE.
        if (int(next.size()) >= settingOf(BATCH, poolType) || int(next.size()) > settingOf(CACHE, poolType))
            break;
    }
    if (next.empty())
        ads().loading.notifyLog("{} 广告池暂时没有可以缓存的广告", kindName(poolType));
    else
        ads().loading.notifyLog("{} 存在可请求广告 {}", kindName(poolType), next[0]->mAdUnitID);
    return next;
}

bool Loader_ECPM::NeedCacheNext(AdType poolType) {
    // These two pools count as full with one unit, whatever CACHE says.
    const bool single = poolType == AdType::Banner || poolType == AdType::OpenScreen;
    return !Items(poolType).empty() && held(poolType) < (single ? 1 : settingOf(CACHE, poolType));
}

void Loader_ECPM::printStatus(AdType poolType) {
    LoaderManager& out = ads().loading;
    const char* pool = kindName(poolType);
    if (Items(poolType).empty())
        return out.notifyLog("广告池 {}没有广告配置数据", pool);
    out.notifyLog(">>>>>>>>>> 广告池 {} 的当前状态开始 <<<<<<<<<<", pool);
    for (const AdDetail* unit : Items(poolType)) {
        const std::string state = isInReadyList(poolType, unit) ? "缓存成功"
                                  : isInLoadings(poolType, unit)
                                      ? "缓存中"
                                      : textOf("失败: {}, 失败列表? {}", getLoadFailTimes(unit), isInFailList(poolType, unit));
        out.notifyLog("[{}, {}, {}] {}", unit->mAdPlat, unit->mAdUnitID, unit->mAdUnitECPM, state);
    }
    if (!getNextReadyAd(poolType))
        out.notifyLog("广告池{}没有加载好的广告位", pool);
    out.notifyLog(">>>>>>>>>> 广告池 {} 的当前状态结束 <<<<<<<<<<", pool);
}
