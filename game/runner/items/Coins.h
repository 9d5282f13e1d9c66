#pragma once
#include "engine/draw/Drawable.h"
#include "engine/sound/Sounds.h"
#include "game/runner/items/CoinLook.h"
#include "game/runner/items/PickupFlight.h"

class AudioSource;

// All coins of a run. Hundreds may lie on the road and cost next to nothing, because they aren't nodes. The magnet and the rush
// draw them to the hero, who collects each one that he touches.
//
// Code that lays coins gets a row and takes back what is left of it:
//
//     row = Coins::self->newRow();
//     Coins::self->lay(row, place); …
//     Coins::self->takeBack(row);
class Coins : public Drawable {
public:
    static Ref<Coins> self;

    // Set in the template
    int amount = 1;                        // what one coin counts
    SideFloatValue magnetRange{-10, 120};  // ahead of the hero, both ends included
    PickupThrow arc;                       // of an enemy's coins
    std::vector<Ref<Node>> sparks;         // below the hero; shown in turn where he takes a coin

    std::vector<SoundClip> notes;  // they climb while he takes one coin after the other

    int newRow() { return ++rows; }
    void lay(int row, Point place, float comesFrom = 0);  // above 0: it comes to the hero by itself once he is so near
    void takeBack(int row);
    bool has(int row) const;            // some of it is left
    void throwOut(Point place);         // a loose one; it goes when the hero dies
    void followHim();                   // he has chosen his branch of a fork: those that come by themselves lie on that one now
    void sweep(Point low, Point high);  // removes the coins in this box uncounted, except those that come by themselves

    static int earn(int found);  // credits the hero, doubled while double coins run; returns how many he got
    void ring(Point place);      // the sound and the spark of a coin taken there

    bool fruitIsDue();    // call it once for each row: every few rows one shows a fruit
    void restartFruit();  // some rows from now, as the hero's `fruitRange` says

    int count() const { return int(coins.size()); }
    template <class Work> void each(Work work) const {
        for (const Coin& coin : coins)
            work(coin.flight.place());
    }

    void created() override;
    void started() override;
    void fixedStep(float dt) override;
    void frameStep(float dt) override;
    void draw(DrawList& list) override;
    static void describe(Description<Coins>& d);

private:
    void sing();
    struct Coin {
        PickupFlight flight;
        int row = 0;  // 0: loose
        float comesFrom = 0;
    };
    std::vector<Coin> coins;
    std::vector<Point> taken;  // in this step
    int rows = 0;
    int rowsSinceFruit = 0, nextFruit = 0;
    std::size_t nextSpark = 0, nextNote = 0;
    double lastRing = -1;  // game time
    Point before;          // the middle of the hero's body, one step ago
    CoinLook look;
    Ref<AudioSource> coinSound;
};
