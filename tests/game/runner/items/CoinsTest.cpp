/*
 * Checks how coins are laid, drawn, taken, paid out and heard. Coins::self holds them in numbered
 * rows; a test lays them directly with lay, through a CoinCreated on a piece of road, or loose
 * with throwOut. As the hero runs, taken coins leave coins.count() and show up in his attribute,
 * which owned reads. Magnet, wings, double coins and the giant come from WingControl and
 * ItemsFactory and change which coins reach him and what they are worth.
 */
#include "game/runner/items/Coins.h"
#include "game/basics/Constants.h"
#include "game/basics/Scale.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/track/RoadData.h"
#include "game/track/pickups/CoinCreated.h"
#include "tests/game/run/RunFixture.h"
#include <algorithm>
#include <doctest/doctest.h>
#include <functional>

// A running total, so a test can use only the difference between two readings.
extern long allocations;

namespace {
struct CoinFixture : RunFixture {
    Coins& coins = *Coins::self;
    int owned() const { return hero.attribute->CurCoin(); }
    // Measured from where the hero is at the moment of the call; the point doesn't move along with
    // him.
    Point aheadOfHero(float z, float x = 0) const { return hero.node().worldPosition() + Vec3{x, Scale::COIN_CENTRE, z}; }
    // Builds a piece of road with one row. Here z is a place on the road, not a distance from the
    // hero as in aheadOfHero.
    CoinCreated& row(int coinCount, float z = 100) {
        CoinCreated& made = *make("<node><SplinePath/><CoinCreated/></node>").component<CoinCreated>();
        made.node().setLocalPosition({0, 0, z});
        SplineData layout;
        layout.coinCount = coinCount;
        // The path grows with the number of coins: for 6 coins it is 6 times COIN_APART long.
        layout.localPosition = {{0, 7, 0}, {0, 7, Scale::COIN_APART * float(coinCount)}};
        made.Create(layout);
        return made;
    }
};
}  // namespace

TEST_CASE_FIXTURE(CoinFixture, "he has each coin that he runs through, and the others stay") {
    row(6);
    // One lane aside and in a row of its own: he passes it untouched, so it is the one still
    // counted at the end.
    coins.lay(coins.newRow(), aheadOfHero(150, Scale::LANE));
    CHECK(until([&] { return owned() == 6; }, 3));
    step(50);
    CHECK(owned() == 6);
    CHECK(coins.count() == 1);
}
TEST_CASE_FIXTURE(CoinFixture, "with double coins each counts twice") {
    coins.amount = 2;
    coins.lay(coins.newRow(), aheadOfHero(30));
    ItemsFactory::factory->UseItem(ITEM_DOUBLECOIN, 5);
    CHECK(until([&] { return owned() > 0; }, 1));
    // One coin worth 2, doubled, makes 4.
    CHECK(owned() == 4);
}
TEST_CASE_FIXTURE(CoinFixture, "what draws coins, and from where") {
    struct Case {
        std::string what;
        WingType wing;
        bool magnet;
        float ahead;
        bool comes;
    };
    // With the range 5 to 40 set below, the magnet draws at 40 itself but not at 41 or 4. The rush
    // draws from 140 ahead even so, but not from 1 behind.
    const Case cases[] = {
        {"nothing", WING_NONE, false, 40, false},
        {"the magnet, at the end of its range", WING_NONE, true, 40, true},
        {"beyond it", WING_NONE, true, 41, false},
        {"too near for it", WING_NONE, true, 4, false},
        {"its wing", WING_MAGNET, false, 40, true},
        {"the rush, which doesn't ask for the magnet's range", WING_RUSH, true, 140, true},
        {"nor takes what lies behind", WING_RUSH, false, -1, false},
    };
    coins.magnetRange = {5, 40};
    // He stands still, so the distances in the table stay exact.
    hero.canRun = false;
    for (const Case& c : cases) {
        CAPTURE(c.what);
        const int row = coins.newRow();
        // Ends the wing of the previous case, which would otherwise draw this coin too.
        hero.wingControl->CloseWingEffect();
        if (c.wing != WING_NONE)
            hero.wingControl->SetWingType(c.wing, 1000);
        ItemsFactory::factory->SetItemValue(ITEM_MAGNET, c.magnet ? 10.0f : 0.0f);
        const Point place = aheadOfHero(c.ahead, 2 * Scale::LANE);
        coins.lay(row, place);
        // Moves the coins on directly instead of stepping the whole run, so neither wing nor
        // magnet loses time.
        coins.frameStep(0.02f);
        coins.frameStep(0.02f);
        bool moved = false;
        coins.each([&](Point now) { moved = !(now == place); });
        CHECK(moved == c.comes);
        // Leaves no coin behind, so that each visits just the one of the next case.
        coins.takeBack(row);
    }
}
TEST_CASE_FIXTURE(CoinFixture, "an enemy's coin rises, waits while the run is paused, and reaches him soon wherever he runs") {
    coins.throwOut(aheadOfHero(200, -Scale::LANE));
    step(12);
    float height = 0;
    const auto look = [&] {
        coins.each([&](Point now) { height = float(now.y); });
        return height;
    };
    CHECK(look() > Scale::COIN_CENTRE + 9);
    screens.paused = true;
    // Two seconds, longer than the 1.3 s the coin gets below; if it flew on during the pause it
    // would be gone.
    step(100);
    CHECK(coins.count() == 1);
    screens.paused = false;
    // He changes lanes away from the coin, which was thrown out on his left.
    swipe(Gesture::right);
    CHECK(until([&] { return owned() == 1; }, 1.3f));
}
TEST_CASE_FIXTURE(CoinFixture, "loose coins go when he dies; those of the road stay for his next life") {
    coins.throwOut(aheadOfHero(200));
    row(3, 300);
    hero.Dead(true);
    step(2);
    // The three of the row are left; the loose one is gone.
    CHECK(coins.count() == 3);
}
TEST_CASE_FIXTURE(CoinFixture, "a giant treads on all lanes") {
    const int row = coins.newRow();
    for (const float lane : {-1.0f, 0.0f, 1.0f})
        coins.lay(row, aheadOfHero(100, lane * Scale::LANE));
    ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, 5);
    ItemsFactory::factory->StartChangeItemEffect(0, 4, {9, 22, -8});
    // At 200 a second he covers the 100 to the coins in about half a second, well within his 5 s
    // as a giant.
    hero.playerSpeed = 200;
    CHECK(until([&] { return owned() == 3; }, 1));
}
TEST_CASE_FIXTURE(CoinFixture, "a row goes with its piece of road") {
    CoinCreated &first = row(5), &second = row(4);
    // Hiding a piece and destroying it both have to take back its coins: 9 become 4, then 0.
    first.node().setActive(false);
    CHECK(coins.count() == 4);
    second.node().destroy();
    CHECK(coins.count() == 0);
}
TEST_CASE_FIXTURE(CoinFixture, "now and then the middle coin of a row is a fruit") {
    hero.ShowFruit = true;
    hero.fruitRange = {3, 4};  // every third row
    hero.fruitName = {"WaterMelon"};
    // The count of rows belongs to the class, so rows laid earlier would shift which one gets the
    // fruit.
    CoinCreated::Reset();
    std::string laid;
    for (int i = 0; i < 6; ++i) {
        const int before = coins.count();
        row(5);
        // Adds one digit per row: 5 when all are coins, 4 when the middle one is a fruit.
        laid += std::to_string(coins.count() - before);
    }
    CHECK(laid == "554554");
}
TEST_CASE_FIXTURE(CoinFixture, "coins taken at once ring once, and a long streak gets softer") {
    const SoundClip clip = sounds.find("run/coin");
    const int before = audio.start(clip, false, 0);  // voices are numbered
    coins.ring(aheadOfHero(0));
    coins.ring(aheadOfHero(0));
    // Two calls in the same moment use up one number and this probe the next, hence 2; had both
    // rung, it would be 3.
    CHECK(audio.start(clip, false, 0) == before + 2);
    std::vector<float> volumes;
    for (int i = 1; i < 30; ++i) {
        step(5);
        const int last = audio.start(clip, false, 0);
        coins.ring(aheadOfHero(0));
        // The probe at last was started just before ring, so the coin's own voice is the next
        // number.
        volumes.push_back(audio.volume(last + 1));
    }
    // The first entry belongs to the second audible ring, so the twelfth is still at full volume
    // and the thirteenth is the first softer one.
    CHECK(volumes[10] == 1);
    CHECK(volumes[11] == doctest::Approx(0.89).epsilon(0.01));
    CHECK(volumes.back() == doctest::Approx(0.5).epsilon(0.01));
    CHECK(std::ranges::is_sorted(volumes, std::greater()));
}
TEST_CASE_FIXTURE(CoinFixture, "taking coins allocates nothing, however many they are") {
    const auto takeMany = [&] {
        for (int i = 0; i < 200; ++i)
            coins.lay(1, aheadOfHero(20 + float(i)));
        ItemsFactory::factory->UseItem(ITEM_MAGNET, 8);
        step(100);
    };
    takeMany();  // all lists reach their size
    const long before = allocations;
    takeMany();
    // One allocation per coin would already make 200.
    CHECK(allocations < before + 20);  // the hero's own idle actions need some
    CHECK(owned() == 400);
}
