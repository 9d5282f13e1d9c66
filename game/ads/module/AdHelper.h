#pragma once
#include "game/ads/module/AdDetail.h"
#include "game/ads/module/GHandler.h"
#include <optional>

// Fetches and parses the advert configuration, and counts today's plays. Without an answer of the server it uses the
// last one, then the platform's default; without those it asks again, three times in all.
class AdHelper {
public:
    void LoadADConfig();
    static void ParseADConfig(const Json& retJson);  // skips what is malformed, and starts the loader

    static std::string GetDayKey();  // by the module's clock
    static std::string GetUniqueKey(const AdDetail& unit);
    static int GetPushItemAlreadyPlayTimesToday(const AdDetail& unit);
    static void AddPushItemAlreadyPlayTimesToday(const AdDetail& unit);
    static bool isPushItemHasPlayTimeToday(const AdDetail& unit) { return GetPushItemAlreadyPlayTimesToday(unit) < unit.mAdUnitLimit; }
    static int GetAdPlayedTimesToDayAtPosition(int position);
    static void AddAdPlayedTimesToDayAtPosition(int position);

private:
    void onReply(const std::string& reply);
    static std::string fallback();
    static void parsePool(const Json& data);
    static std::optional<AdDetail> parseUnit(const std::string& text, int index);

    int mAdReloadTimes = 0;
    GHandler::Timer patience = 0;  // until a silent server counts as an empty reply
};
