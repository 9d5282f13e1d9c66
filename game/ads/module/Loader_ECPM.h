#pragma once
#include "game/ads/module/ILoader.h"

// The loading policy: the units that earn most come first.
class Loader_ECPM : public ILoader {
public:
    static constexpr const char* IMPATIENT_NETWORK = "dunmoread";  // it gets two tries, and no pause after a failure

    bool checkCanLoad(AdType poolType, const AdDetail* unit);
    std::vector<AdDetail*> getNextLoadItems(AdType poolType) override;
    AdDetail* getNextReadyAd(AdType poolType) override { return Readys[poolType].empty() ? nullptr : Readys[poolType].front(); }
    bool NeedCacheNext(AdType poolType) override;
    bool CheckCanLoadAd(AdType poolType) override;
    void printStatus(AdType poolType) override;
};
