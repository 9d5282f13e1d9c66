/*
 * Notes once a day, under keys of its own, that a VIP has yet to play. `started` compares the
 * saved day with the one DailyOnLine counts, and raises the flag when they differ.
 */
#include "game/track/records/DailyVip.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"
#include "game/track/records/DailyOnLine.h"

int DailyVip::DailyDate() { return ScrambledPreferences::GetInt("vip_daily_date", -1); }
void DailyVip::SetDailyDate(int day) { ScrambledPreferences::Save("vip_daily_date", day); }
int DailyVip::FirstPlayToday() { return ScrambledPreferences::GetInt("vip_first_play_today"); }
void DailyVip::SetFirstPlayToday(int value) { ScrambledPreferences::Save("vip_first_play_today", value); }

void DailyVip::started() {
    // Days count from 1, so the default of -1 matches none and the very first start resets.
    if (DailyDate() == DailyOnLine::dayOfYear())
        return;
    SetDailyDate(DailyOnLine::dayOfYear());
    SetFirstPlayToday(1);
}

void DailyVip::describe(Description<DailyVip>& d) { d.plain(); }
