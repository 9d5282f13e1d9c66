/*
 * Sells energy and lets it come back with time. Purchases check the cap or the pass first, then
 * take the price, then add points. Recovery keeps a time up to which all is counted and the
 * seconds gathered towards the next point; step() moves both on and turns full periods into
 * points. restore() must run before the first step(), and changed() after each change of the
 * count, since it decides whether time counts at all.
 */
#include "game/level_map/rules/LevelEnergy.h"
#include "engine/base/Text.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>
#include <cmath>

static constexpr const char *KEY_ENDLESS = "is_endless", *KEY_TIME = "last_physic_add_time", *KEY_GAP = "last_physic_time_gap";

bool LevelEnergy::isEndless() { return ScrambledValues::GetInt(KEY_ENDLESS, -1) > 0; }
void LevelEnergy::saveEndless() { ScrambledValues::Save(KEY_ENDLESS, 1); }
int LevelEnergy::count() { return ItemManager::instance->count(ItemID::Physical); }

// The balance is tested first, so that a price that can't be paid leaves no PayIntent behind. The
// intent is saved before the currency is used.
static bool pay(ItemID::Id currency, int price, int points) {
    if (ItemManager::instance->count(currency) < price)
        return false;
    PayIntent::save({PayReason::Buy, ItemID::Physical, points, -1, PayPos(LevelEnergy::PLACE)});
    return ItemManager::instance->UseItem(currency, price);
}
// Gifts may lift the points above the cap; then nothing is added, and nothing taken away.
static void add(int points) {
    // At 95 points a refill of 10 adds 5. At 120 the room is -20 and nothing happens.
    const int room = LevelEnergy::MaxPHY - LevelEnergy::count();
    if (std::min(points, room) > 0)
        ItemManager::instance->AddItem(ItemID::Physical, std::min(points, room));
}
LevelEnergy::Bought LevelEnergy::refill(ItemID::Id currency, int price) {
    if (full())
        return Full;
    if (!pay(currency, price, REFILL))
        return Short;
    add(REFILL);
    return Done;
}
LevelEnergy::Bought LevelEnergy::buyEndless(ItemID::Id currency, int price) {
    if (isEndless())
        return Full;
    if (!pay(currency, price, -1))
        return Short;
    // add() cuts this down to the room that is left, so the points end at the cap.
    add(MaxPHY);
    saveEndless();
    return Done;
}

// --- Recovery ---

void LevelEnergy::restore() {
    const std::string saved = ScrambledPreferences::GetString(KEY_TIME);
    // Without a readable time, counting starts now, and no time before this is credited.
    if (!DateTime::read(saved, lastTime))
        lastTime = Clock::now();
    countGap = intOf(ScrambledPreferences::GetString(KEY_GAP, "0"), int(period()));
    const bool isNew = saved.empty() && count() == 0;  // The title will give him all his energy; it would come on top of this.
    counting = !full() && !isNew;
}
void LevelEnergy::save() const {
    if (!counting && !full())  // still new
        return;
    // While the energy is full, the present is saved, so time spent at the cap earns nothing
    // later.
    const DateTime at = counting ? lastTime : Clock::now();
    ScrambledPreferences::Save(KEY_TIME, textOf("{}-{}-{} {}:{}:{}", at.year(), at.month(), at.day(), at.hour(), at.minute(), at.second()));
    ScrambledPreferences::Save(KEY_GAP, int(countGap));
}
void LevelEnergy::startPeriod() {
    lastTime = Clock::now();
    countGap = 0;
    save();
}
void LevelEnergy::changed() {
    // Must be worked out before `counting` is set. Going from 100 to 90 points starts a period;
    // going on to 80 leaves it running, so the seconds gathered so far aren't lost.
    const bool starts = !full() && !counting;
    counting = !full();
    if (starts)
        startPeriod();
}
void LevelEnergy::step() {
    if (!counting)
        return;
    const DateTime now = Clock::now();
    countGap += now.secondsSince(lastTime);
    lastTime = now;
    // A small step back is only subtracted: 200 seconds less 60 go on as 140. Only a sum below
    // zero begins a new period.
    if (countGap < 0)  // the clock was set back
        startPeriod();
    if (countGap < period())
        return;
    // With 300 seconds for a point, 720 seconds give 2 points, and 120 stay for the next one.
    const double points = std::floor(countGap / period());
    countGap -= points * period();
    // After a long absence the number may be huge; it is limited before the cast, so that it fits
    // an int.
    add(int(std::min(points, double(MaxPHY))));
    changed();
    // At the cap the rest is dropped, so that it doesn't shorten the next period.
    if (full())
        countGap = 0;
    save();
}
// step() keeps countGap below the period while time counts: 120 of 300 seconds leave 180.
int LevelEnergy::secondsLeft() const { return int(period() - countGap); }
