/*
 * Keeps the day's progress and its three missions in the saved preferences. started() compares the
 * saved day with today's; when they differ it clears the progress and draws new missions, and
 * otherwise it leaves all as it is. The static methods only read and write those values.
 */
#include "game/track/DailyOnLine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"

using Saved = ScrambledPreferences;
static constexpr int FIRST_MISSION = 2, LAST_MISSION = 30;

static std::string missionKey(int number) { return textOf("daily_mission_index{}", number); }
// Counts from 1: the first of January is 1, the first of February 32.
static int dayOfYear() {
    const DateTime now = Clock::now();
    return int((now.date().ticks - DateTime::of(now.year(), 1, 1).ticks) / DateTime::DAY) + 1;
}

int DailyOnLine::DailyMissionComplete() { return Saved::GetInt("daily_mission_complete"); }
void DailyOnLine::SetDailyMissionComplete(int value) { Saved::Save("daily_mission_complete", value); }
int DailyOnLine::DailyMissionIndex(int number) { return Saved::GetInt(missionKey(number)); }

void DailyOnLine::started() {
    const int today = dayOfYear();
    // The default -1 is no day of the year, so a first start always draws.
    if (Saved::GetInt("daily_date", -1) == today)
        return;
    Saved::Save("daily_date", today);
    Saved::Save("first_play_today", 1);
    SetDailyMissionComplete(0);
    const std::vector<int> drawn = Random::current().permutation(LAST_MISSION - FIRST_MISSION + 1);
    // Entries of one permutation can't repeat, so the three missions differ. A drawn 0 becomes
    // mission 2, a drawn 28 mission 30.
    for (int number = 1; number <= 3; ++number)
        Saved::Save(missionKey(number), FIRST_MISSION + drawn[std::size_t(number)]);
}
void DailyOnLine::describe(Description<DailyOnLine>& d) { d.plain(); }
