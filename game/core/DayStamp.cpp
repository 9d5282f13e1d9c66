/*
 * Packs the clock's date into decimal digits, so that later days compare as greater.
 */
#include "game/core/DayStamp.h"
#include "engine/base/Clock.h"

int DayStamp::today() {
    const DateTime now = Clock::now();
    return now.year() * 10'000 + now.month() * 100 + now.day();
}
bool DayStamp::isToday(int saved) { return saved == today() || saved == Clock::now().day(); }
