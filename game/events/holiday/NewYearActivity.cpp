#include "game/events/holiday/NewYearActivity.h"
#include "engine/base/Clock.h"
#include "engine/scene/Description.h"
#include "game/sdk/ServerData.h"

bool NewYearActivity::isActivityOpen() { return ServerData::GetBoolParam("isOpenBossActivity", true); }

bool NewYearActivity::checkIfInNewYearDay() {
    const DateTime startDay = DateTime::of(2015, 6, 29), endDay = DateTime::of(2015, 7, 7), now = Clock::now();
    return !(now < startDay) && now < endDay;
}

void NewYearActivity::describe(Description<NewYearActivity>& d) { FIELDS(d, enter); }
