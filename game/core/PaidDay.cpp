#include "game/core/PaidDay.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char *LAST_START = "last_start_day", *LATEST = "latest_day", *BOUGHT_LATE = "bought_late_day", *BEGINS = "bought_late_begins";

static DateTime dayOf(const char* key) { return {longOf(PlayerUtils::GetString(key))}; }
static void save(const char* key, DateTime day) { PlayerUtils::Save(key, std::to_string(day.ticks)); }

void PaidDay::noteStart() {
    const DateTime now = Clock::now().date(), last = dayOf(LAST_START), latest = dayOf(LATEST);
    const bool wasBehind = last < latest;
    if (now >= latest && wasBehind) {
        save(BOUGHT_LATE, latest);
        save(BEGINS, now);
    }
    if (now >= latest || (wasBehind && now != last))  // After two earlier days it was the latest one that was wrong.
        save(LATEST, now);
    save(LAST_START, now);
}
DateTime PaidDay::today() { return std::max(Clock::now().date(), dayOf(LATEST)); }
DateTime PaidDay::begin(DateTime saved) { return saved.ticks > 0 && saved.date() == dayOf(BOUGHT_LATE) ? dayOf(BEGINS) : saved; }
