#include "game/track/records/DailyOnLine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

using Saved = ScrambledPreferences;
static constexpr int FIRST_MISSION = 2, LAST_MISSION = 30;
static constexpr std::size_t MISSIONS = 3;

static std::string missionKey(int number) { return textOf("daily_mission_index{}", number); }
int DailyOnLine::dayOfYear() {
    const DateTime now = Clock::now();
    return int((now.date().ticks - DateTime::of(now.year(), 1, 1).ticks) / DateTime::DAY) + 1;
}

int DailyOnLine::DailyDate() { return Saved::GetInt("daily_date", -1); }
void DailyOnLine::SetDailyDate(int day) { Saved::Save("daily_date", day); }
int DailyOnLine::FirstPlayToday() { return Saved::GetInt("first_play_today"); }
void DailyOnLine::SetFirstPlayToday(int value) { Saved::Save("first_play_today", value); }
int DailyOnLine::DailyMissionComplete() { return Saved::GetInt("daily_mission_complete"); }
void DailyOnLine::SetDailyMissionComplete(int value) { Saved::Save("daily_mission_complete", value); }
int DailyOnLine::DailyMissionIndex(int number) { return Saved::GetInt(missionKey(number)); }

void DailyOnLine::SetDailyMissionIndex(int number, int index) { Saved::Save(missionKey(number), index); }
int DailyOnLine::GetMissionIndex() { return Random::current().range(FIRST_MISSION, LAST_MISSION + 1); }

void DailyOnLine::started() {
    if (DailyDate() == dayOfYear())
        return;
    SetDailyDate(dayOfYear());
    SetFirstPlayToday(1);
    SetDailyMissionComplete(0);
    std::vector<int> picks;
    while (picks.size() < MISSIONS)
        if (const int pick = GetMissionIndex(); std::find(picks.begin(), picks.end(), pick) == picks.end()) {
            picks.push_back(pick);
            SetDailyMissionIndex(int(picks.size()), pick);
        }
}

void DailyOnLine::describe(Description<DailyOnLine>& d) { d.plain(); }
