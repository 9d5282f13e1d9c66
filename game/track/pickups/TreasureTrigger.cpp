#include "game/track/pickups/TreasureTrigger.h"
#include "engine/scene/Description.h"
#include "game/track/records/DailyOnLine.h"
#include "game/track/records/TreasureItem.h"

static constexpr const char* NOT_DAILY = "40001";
static constexpr int FULL = 7;  // 0, 1, 3, and then 7

void TreasureTrigger::taken() {
    TreasureItem::SetUnlockById(treasureId);
    const int today = DailyOnLine::DailyMissionComplete();
    if (today < FULL && treasureId != NOT_DAILY)
        DailyOnLine::SetDailyMissionComplete(today + (today == 0 ? 1 : today < 3 ? 2 : 4));
}
void TreasureTrigger::describe(Description<TreasureTrigger>& d) { FIELDS(d, treasureId); }
