#pragma once
#include "game/ads/module/AdDetail.h"
#include <deque>
#include <map>
#include <vector>

// The advert configuration: for each kind a pool of units, and the parameters of positions. Nothing is ever removed.
class PushDataManager {
public:
    using Pools = std::map<AdType, std::vector<AdDetail*>>;

    void addConvertItem(const AdCoverParam& param) { mConvertParams[param.position] = param; }
    void addAdPoolDatas(AdType poolType, const std::vector<AdDetail>& items, std::string_view pos);
    void addUsedUp(const AdDetail& unit) { usedUp.push_back(unit); }  // it has no plays left today, and joins its pool on a later day
    bool addRested();                                                 // lets those join that may be played again; true if there were any
    void sort();                                                      // every pool by eCPM, highest first

    const AdCoverParam* findConvertParam(int position) const;
    std::string_view getPosStr(AdType type) const;  // where the pool may be offered: "" or "all", "none", "3,7"
    AdDetail* findAdDetail(AdType poolType, std::string_view plat, std::string_view unit) const;
    bool HasData() const { return !mAdMap.empty(); }
    Pools copyAds() const { return mAdMap; }
    bool checkCanPlayToday(int pos, AdType poolType) const;

private:
    std::deque<AdDetail> units;  // a deque, so that they keep their addresses
    std::vector<AdDetail> usedUp;
    std::map<int, AdCoverParam> mConvertParams;
    Pools mAdMap;
    std::map<AdType, std::string> mPosControl;
};
