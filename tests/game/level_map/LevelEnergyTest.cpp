/*
 * Checks how energy returns with time, how it survives a restart and how it is bought. LevelEnergy
 * grants one point in five minutes up to 100 and carries the begun period over in saved data. A
 * restart is played by restoring a fresh object from that data, with the clock moved on in
 * between. The owned item is the stock itself, and the fixture passes its changes on to the object
 * under test, as a new period begins when points are used.
 */
#include "game/level_map/rules/LevelEnergy.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
struct Energy : GameFixture {
    LevelEnergy energy{5};
    // Other items change as well, and they must not touch the period.
    void onItem(ItemCountChangeEvent& e) {
        if (e.itemId == ItemID::Physical)
            energy.changed();
    }
    Energy() { GameEventDispatcher::addListener(this, &Energy::onItem); }
    ~Energy() { GameEventDispatcher::removeListener(this, &Energy::onItem); }
    // The clock moves first; step() then grants what has become due.
    void pass(double minutes) {
        clock.pass(minutes * 60);
        energy.step();
    }
};
}  // namespace

TEST_CASE_FIXTURE(Energy, "energy comes back while the player is away") {
    give(ItemID::Physical, 10);
    energy.restore();
    CHECK(energy.secondsLeft() == 300);
    // 17 minutes are three periods and 2 minutes: 10 + 3 = 13, with 300 - 120 = 180 seconds to go.
    pass(17);
    CHECK(owned(ItemID::Physical) == 13);
    CHECK(energy.secondsLeft() == 180);
    energy.save();

    LevelEnergy later(5);  // the next start, an hour later
    clock.pass(3600);
    later.restore();
    later.step();
    // An hour is 12 points: 13 + 12 = 25. The 2 minutes from before are kept, so again 180 seconds
    // are left.
    CHECK(owned(ItemID::Physical) == 25);
    CHECK(later.secondsLeft() == 180);
}
// Were the time saved only when the map is hidden, each kill on the map would grant the same hours again.
TEST_CASE_FIXTURE(Energy, "points aren't granted twice by a start after a kill") {
    give(ItemID::Physical, 10);
    energy.restore();
    energy.save();
    const auto startAgain = [&] {
        // Drops what the object holds in memory, as a kill does; what has been saved is all that
        // restore() can go by. The listener belongs to the fixture and goes on working.
        energy = LevelEnergy(5);
        energy.restore();
        energy.step();
        return owned(ItemID::Physical);
    };
    // 62 minutes bring 12 points and leave 2 minutes. Nobody calls save() here, so the step itself
    // must have kept the time. The next 3 minutes complete a period: 22 + 1 = 23.
    pass(62);
    CHECK(startAgain() == 22);
    clock.pass(3 * 60);
    CHECK(startAgain() == 23);
}
// The new period starts on the saved clock, too: else a kill in a level gave back the energy of all the time before it.
TEST_CASE_FIXTURE(Energy, "a kill in the first period after the cap brings nothing back") {
    give(ItemID::Physical, 99);
    energy.restore();
    pass(5);
    // The cap was reached after the first 5 minutes. These ten hours must bring nothing, neither
    // now nor after the restart.
    pass(600);
    ItemManager::instance->UseItem(ItemID::Physical, 50);
    energy = LevelEnergy(5);
    energy.restore();
    energy.step();
    CHECK(owned(ItemID::Physical) == 50);
    CHECK(energy.secondsLeft() == 300);
}
// Whoever waited at the page of agreements began with more than the title gives; after a night, with twice as much.
TEST_CASE_FIXTURE(Energy, "a new player has no energy before the title gives him some") {
    energy.restore();
    // Neither an hour in the game nor a day away counts for somebody who has had no energy yet.
    pass(60);
    energy.save();  // he leaves
    energy = LevelEnergy(5);
    clock.pass(86400);
    energy.restore();
    energy.step();
    CHECK(owned(ItemID::Physical) == 0);
    ItemManager::instance->AddItem(ItemID::Physical, 100);
    ItemManager::instance->UseItem(ItemID::Physical, 100);  // whoever has used it up isn't new
    energy.save();
    energy = LevelEnergy(5);
    energy.restore();
    // His stock is 0 again, but since he has had some, five minutes now bring a point.
    pass(5);
    CHECK(owned(ItemID::Physical) == 1);
}
TEST_CASE_FIXTURE(Energy, "it stops at the cap, and a new period starts with the next try") {
    give(ItemID::Physical, 99);
    energy.restore();
    pass(1000);
    CHECK(owned(ItemID::Physical) == 100);
    CHECK(!energy.running());
    // Time at the cap is lost, not stored up: the next period starts with a full 300 seconds.
    pass(1000);
    ItemManager::instance->UseItem(ItemID::Physical, 5);
    CHECK(energy.running());
    CHECK(energy.secondsLeft() == 300);
}
TEST_CASE_FIXTURE(Energy, "a clock set back starts the period again, and gives nothing") {
    give(ItemID::Physical, 10);
    energy.restore();
    pass(4);
    clock.setForward(-86400);
    energy.step();
    // A day before the start of the period there is no sensible time elapsed. 300 instead of 60
    // shows that the 4 minutes are dropped, too.
    CHECK(energy.secondsLeft() == 300);
    CHECK(owned(ItemID::Physical) == 10);
}

TEST_CASE_FIXTURE(Energy, "bought energy: what is taken, what is given") {
    struct Case {
        const char* what;
        bool pass;
        int energy, diamonds, end, energyLeft, diamondsLeft;
    };
    // A refill costs 10 and brings up to 10 points: from 95 it stops at 100 for the full price.
    // Full and Short take nothing. The pass costs 300 and raises 37 to 100, but doesn't lower 140.
    const Case cases[] = {
        {"ten points", false, 90, 10, LevelEnergy::Done, 100, 0},
        {"up to the cap", false, 95, 10, LevelEnergy::Done, 100, 0},
        {"full", false, 100, 10, LevelEnergy::Full, 100, 10},
        {"too dear", false, 50, 9, LevelEnergy::Short, 50, 9},
        {"the pass fills up", true, 37, 300, LevelEnergy::Done, 100, 0},
        {"the pass takes nothing above the cap", true, 140, 300, LevelEnergy::Done, 140, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // A pass is saved and would still hold in the next case.
        ScrambledValues::Delete("is_endless");
        give(ItemID::Physical, c.energy);
        give(ItemID::Diamond, c.diamonds);
        CHECK((c.pass ? LevelEnergy::buyEndless(ItemID::Diamond, 300) : LevelEnergy::refill(ItemID::Diamond, 10)) == c.end);
        CHECK(owned(ItemID::Physical) == c.energyLeft);
        CHECK(owned(ItemID::Diamond) == c.diamondsLeft);
        CHECK(LevelEnergy::isEndless() == c.pass);
    }
    give(ItemID::Diamond, 300);
    // The pass can be had once; a second purchase is turned down even with enough diamonds.
    CHECK(LevelEnergy::buyEndless(ItemID::Diamond, 300) == LevelEnergy::Full);
}
