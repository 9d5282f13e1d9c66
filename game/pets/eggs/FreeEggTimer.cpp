#include "game/pets/eggs/FreeEggTimer.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char* KEY = "pre_free_time";  // "2024-3-7 9:5:0"
static constexpr double DAY = 24 * 60 * 60;

void FreeEggTimer::checkTime() {
    const DateTime tomorrow = Clock::now() + DAY;
    DateTime saved;
    // A time further ahead was saved under a clock that has been set back since.
    SaveFreeTime(DateTime::read(PlayerUtils::GetString(KEY), saved) ? std::min(saved, tomorrow) : tomorrow);
}
void FreeEggTimer::SaveFreeTime(DateTime time) {
    nextFreeTime = time;
    PlayerUtils::Save(KEY, textOf("{}-{}-{} {}:{}:{}", time.year(), time.month(), time.day(), time.hour(), time.minute(), time.second()));
}
int FreeEggTimer::secondsLeft() const { return int(std::clamp(nextFreeTime.secondsSince(Clock::now()), 0.0, 1e9)); }
void FreeEggTimer::take() { SaveFreeTime(std::max(Clock::now(), nextFreeTime) + DAY); }
