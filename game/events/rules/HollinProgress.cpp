#include "game/events/rules/HollinProgress.h"
#include "engine/base/Clock.h"
#include "game/core/Counting.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char* HollinActivityPrefix = "Hollin_Prefix_";
static constexpr const char* KEY_DUNGEONS_EVER = "Hollin_Prefix_Dungeons_Ever";
static constexpr const char* COUNTERS[] = {"Daily_Reward", "Daily_Mission", "Daily_Dungeons", "Dungeon_Wins"};

static std::string keyOf(HollinProgress::Counter counter) {
    return std::string(HollinActivityPrefix) + COUNTERS[counter] + HollinProgress::getToday();
}

std::string HollinProgress::getToday() { return std::to_string(Clock::now().date().ticks); }
int HollinProgress::today(Counter counter) { return std::max(PlayerUtils::GetInt(keyOf(counter)), 0); }
void HollinProgress::setToday(Counter counter, int value) { PlayerUtils::Save(keyOf(counter), value); }

int HollinProgress::dungeonsEver() { return std::max(PlayerUtils::GetInt(KEY_DUNGEONS_EVER), 0); }
void HollinProgress::countDungeon() {
    setToday(DailyDungeons, sumWithin(today(DailyDungeons), 1));
    PlayerUtils::Save(KEY_DUNGEONS_EVER, sumWithin(dungeonsEver(), 1));
}
