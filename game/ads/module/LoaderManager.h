#pragma once
#include "engine/base/Text.h"
#include "game/ads/module/GHandler.h"
#include "game/ads/module/Loader_ECPM.h"
#include "game/core/Callback.h"
#include <set>
struct EventData;

// Keeps a few units of each pool loaded ahead, so that a request finds one at once, and counts what was played.
// The platform's events and timers drive it.
class LoaderManager {
public:
    Callback<AdType, const AdDetail&> LoadAdEvent;  // a unit is about to be loaded
    CallBack_Void_S LogEvent;                       // gets every diagnostic line

    void startInit();  // once the configuration is parsed
    void beginDay();   // what was used up yesterday can be loaded and offered again
    void startLoad(AdType poolType, const char* tag);
    AdDetail* getReadyAd(AdType poolType) { return _loader.getNextReadyAd(poolType); }
    bool removeReady(AdType poolType, AdDetail* unit) { return _loader.RemoveReady(poolType, unit); }
    template <class... V> void notifyLog(std::string_view pattern, const V&... values) {
        if (wantsLog())
            writeLog(textOf(pattern, values...));
    }

private:
    bool wantsLog() const;
    void writeLog(const std::string& line) const;
    void startAll(const char* tag);
    void resetFailuresLater();
    void takeRested();  // units that were used up when the game started
    void retryLater(AdType poolType);
    void onTimeout(AdType poolType, AdDetail* unit);
    void onLoadResult(bool loaded, const EventData& event);
    void loadNext(const EventData& event);
    void onPlayResult(bool played, int position, const EventData& event);
    void onClose(const EventData& event);

    Loader_ECPM _loader;
    std::map<AdDetail*, GHandler::Timer> loadTimeoutTimers;
    std::set<AdType> retrying;  // pools whose next try is scheduled
};
