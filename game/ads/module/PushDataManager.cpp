/*
 * Stores the configured units and answers what may play today. The deque owns the units, while the
 * pools hold pointers into it, so a unit has to be placed there before it can join a pool. Used-up
 * units wait as separate copies until addRested finds that they have plays left.
 */
#include "game/ads/module/PushDataManager.h"
#include "engine/base/Allocations.h"
#include "game/ads/module/AdModule.h"
#include <algorithm>

void PushDataManager::addAdPoolDatas(AdType poolType, const std::vector<AdDetail>& items, std::string_view pos) {
    // The pool is created even if items is empty, and HasData is then true. A second call for the
    // same pool appends units but replaces pos.
    std::vector<AdDetail*>& pool = mAdMap[poolType];
    for (const AdDetail& item : items)
        pool.push_back(&units.emplace_back(item));
    mPosControl[poolType] = pos;
}

bool PushDataManager::addRested() {
    if (usedUp.empty())
        return false;
    Allocations::noteUnsteady();
    // Units still without plays move to the front and the rest are returned as a range. If only B
    // of A, B, C has plays, the order becomes A, C, B and rested holds B.
    const auto rested = std::ranges::stable_partition(usedUp, [](const AdDetail& unit) { return !AdHelper::isPushItemHasPlayTimeToday(unit); });
    if (rested.empty())
        return false;
    for (const AdDetail& unit : rested)
        mAdMap[unit.mPoolType].push_back(&units.emplace_back(unit));
    // Erased only after the loop has copied them; the pools point at those copies, not into
    // usedUp.
    usedUp.erase(rested.begin(), rested.end());
    sort();
    return true;
}

void PushDataManager::sort() {
    for (auto& [type, pool] : mAdMap) {
        // Stable, so units of equal eCPM keep the order in which they were added.
        std::ranges::stable_sort(pool, std::greater(), &AdDetail::mAdUnitECPM);
        ads().log.logI("广告池[{}]的排序为： ", kindName(type));
        for (const AdDetail* unit : pool)
            ads().log.logI("\t{}", unit->ToString());
    }
}

const AdCoverParam* PushDataManager::findConvertParam(int position) const {
    const auto found = mConvertParams.find(position);
    return found == mConvertParams.end() ? nullptr : &found->second;
}
std::string_view PushDataManager::getPosStr(AdType type) const {
    const auto found = mPosControl.find(type);
    return found == mPosControl.end() ? std::string_view() : found->second;
}
AdDetail* PushDataManager::findAdDetail(AdType poolType, std::string_view plat, std::string_view unit) const {
    if (const auto pool = mAdMap.find(poolType); pool != mAdMap.end())
        for (AdDetail* candidate : pool->second)
            if (candidate->mAdPlat == plat && candidate->mAdUnitID == unit)
                return candidate;
    return nullptr;
}

bool PushDataManager::checkCanPlayToday(int pos, AdType poolType) const {
    const auto pool = mAdMap.find(poolType);
    if (pool == mAdMap.end())
        return false;
    if (const AdCoverParam* at = findConvertParam(pos);
        poolType == AdType::AD && (!at || AdHelper::GetAdPlayedTimesToDayAtPosition(pos) >= at->maxPlayTimeOneDay))
        return false;
    return std::ranges::any_of(pool->second, [](const AdDetail* unit) { return AdHelper::isPushItemHasPlayTimeToday(*unit); });
}
