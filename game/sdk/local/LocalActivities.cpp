#include "game/sdk/local/LocalActivities.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/Odds.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/WheelSpins.h"
#include <algorithm>

static constexpr const char* KEY_DAY = "service_wheel_day";    // on which free spins came last
static constexpr const char* KEY_SPUN = "service_wheel_spun";  // the spins since then
static constexpr int WHEEL = 1, NO_SPINS_LEFT = -4;
static constexpr double A_WEEK = 7 * 24 * 3600;  // seconds

// The wheel's page has room for a few offers. Those whose "item" the player has already make way for the others.
static constexpr int OFFERS = 2;
static Json chosen(const Json& offers) {
    Json open = Json::list();
    for (const bool had : {false, true})
        for (int i = 0; i < offers.size() && open.size() < OFFERS; ++i)
            if (ItemManager::instance->owns(offers[i]["item"].integer()) == had)
                open.add(offers[i]);
    return open;
}

// A free spin is used before one that the player has bought, and ends with its day. A bought one stays.
void LocalActivities::giveFreeSpins() const {
    const int free = file["freeSpins"].integer(), expired = std::max(free - PlayerUtils::GetInt(KEY_SPUN), 0);
    WheelSpins::set(sumWithin(std::max(WheelSpins::left() - expired, 0), free));
    PlayerUtils::Save(KEY_SPUN, 0);
}
Json LocalActivities::list() const {
    const DateTime today = Clock::now().date();
    const int day = int(today.ticks / DateTime::DAY);
    if (day > PlayerUtils::GetInt(KEY_DAY))
        giveFreeSpins();
    PlayerUtils::Save(KEY_DAY, day);  // also after a clock was set back: tomorrow there are free spins again
    Json entries = Json::list();
    for (int i = 0; i < file["list"].size(); ++i) {
        Json entry = file["list"][i];
        if (entry["activityType"].integer() == WHEEL)
            entry.set("config", Json(entry["config"])
                                    .with("charge", chosen(entry["config"]["charge"]))
                                    .with("times", WheelSpins::left())
                                    .with("startTime", today.text())
                                    .with("endTime", (today + A_WEEK).text()));
        entries.add(entry);
    }
    return entries;
}

int LocalActivities::slotOf(int roll) const {
    const Json& odds = file["odds"];  // percent, by slot
    int slot = 0;
    while (slot + 1 < odds.size() && (roll -= odds[slot].integer()) >= 0)
        ++slot;
    return slot;
}

std::string LocalActivities::odds() const {
    Odds odds;
    for (int i = 0; i < file["list"].size(); ++i)
        if (const Json& entry = file["list"][i]; entry["activityType"].integer() == WHEEL)
            for (int roll = 0; roll < Odds::ROLLS; ++roll) {
                const Json& prize = entry["config"]["luckyWheel"][slotOf(roll)];
                prize["isInGame"].integer() ? odds.count(prize["itemId"].integer()) : odds.count(prize["name"].text());
            }
    return odds.text();
}

Json LocalActivities::spin() const {
    const int spins = WheelSpins::left();
    if (spins < 1)
        return Json::object().with("data", Json::object().with("status", NO_SPINS_LEFT));
    PlayerUtils::Save(KEY_SPUN, sumWithin(PlayerUtils::GetInt(KEY_SPUN), 1));
    const int slot = slotOf(Random::current().range(0, Odds::ROLLS));
    return Json::object().with("data", Json::object().with("status", 1).with("sequenceId", slot).with("times", spins - 1));
}
