#pragma once
#include "game/ads/module/AdDetail.h"
#include "game/ads/module/GHandler.h"
#include "game/core/Callback.h"
#include <map>
#include <set>
struct EventData;

// Decides whether an advert may be shown now, shows the best ready unit, and calls the caller back. Every request gets
// exactly one callback: a refusal at once, a show when the platform reports its result, or with false if it never does.
class InternalHelper {
public:
    void init();
    void onPlayResult(bool played, const EventData& event);
    AdStatus showAd(int position, AdType poolType, bool bottom, const std::string& bgColor, const CallBack_Void_B& callback);
    static bool checkCanShowAdEnter(AdType type, int pos);               // by the pool's position control
    int getPos(const std::string& plat, const std::string& unit) const;  // of its last show; 0 if it wasn't shown
    static bool VIP();

private:
    struct Verdict {
        AdStatus status;
        std::string_view reason;
        AdDetail* unit = nullptr;  // the one to show
    };
    struct Caller {
        CallBack_Void_B callback;
        GHandler::Timer patience = 0;
    };
    Verdict decide(int position, AdType poolType) const;
    void show(int position, AdType poolType, AdDetail& unit, const CallBack_Void_B& callback);
    void logRequest(int position, AdType poolType, const Verdict& verdict);
    void answer(const AdDetail* unit, bool played);
    void giveUpAfter(long long milliseconds, const AdDetail* unit);

    std::map<const AdDetail*, Caller> callMap;
    std::set<AdType> playStatusMap;                // the kinds that began less than three seconds ago
    std::map<AdType, long long> playResultLogMap;  // the second of the last request
    std::map<std::string, int> PosMap;
    std::string_view lastSendAction;
};
