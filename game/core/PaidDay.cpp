/*
 * Tracks the latest day the game has seen in the player's saved values, and dates purchases by it
 * when the clock is behind.
 */
#include "game/core/PaidDay.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"

static constexpr const char *LAST_NOTED = "last_start_day", *LATEST = "latest_day", *BOUGHT_LATE = "bought_late_day";

static DateTime dayOf(const char* key) { return {longOf(PlayerUtils::GetString(key))}; }
static void save(const char* key, DateTime day) { PlayerUtils::Save(key, std::to_string(day.ticks)); }

void PaidDay::noteToday() {
    const DateTime now = Clock::now().date(), last = dayOf(LAST_NOTED), latest = dayOf(LATEST);
    // With 20 as the latest day, a clock set to 10 changes nothing yet; when 11 follows, 20 is
    // given up and 11 becomes the latest.
    const bool latestWasWrong = last < latest && now != last;  // Two earlier days have followed it.
    if (now >= latest || latestWasWrong)
        save(LATEST, now);
    save(LAST_NOTED, now);
}
DateTime PaidDay::today() {
    const DateTime now = Clock::now().date(), latest = dayOf(LATEST);
    if (now >= latest)
        return now;
    save(BOUGHT_LATE, latest);
    return latest;
}
bool PaidDay::begins(DateTime& bought) {
    const DateTime now = Clock::now().date();
    // Only a purchase dated ahead by today() matches the saved day; an ordinary past purchase
    // isn't moved.
    const bool does = bought.ticks > 0 && bought == dayOf(BOUGHT_LATE) && now > bought;
    if (does)
        bought = now;
    return does;
}
