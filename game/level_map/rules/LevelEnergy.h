#pragma once
#include "engine/base/Clock.h"
#include "game/core/ItemID.h"

// Energy: what a try at a level costs. It is the item Physical. Up to a cap it comes back by itself, one
// point every few minutes, whether the game runs or not.
class LevelEnergy {
public:
    static constexpr int MaxPHY = 100, REFILL = 10;
    static constexpr int StatardTimeGap = 5;  // minutes for a point
    static constexpr int PLACE = 71;          // of its purchases in the spending log

    static bool isEndless();  // the player has the pass with which levels cost nothing
    static void saveEndless();
    static int count();
    static bool full() { return count() >= MaxPHY; }

    enum Bought { Done, Full, Short };                         // Short: the price can't be paid, and nothing happened
    static Bought refill(ItemID::Id currency, int price);      // up to ten points
    static Bought buyEndless(ItemID::Id currency, int price);  // the pass, and all points. Full: the player has it

    // Recovery, which EnergyRecovery drives.
    // A point that is granted and the time that it took are saved in one frame: no kill grants it twice.
    explicit LevelEnergy(int minutesPerPoint = StatardTimeGap) : minutesPerPoint(minutesPerPoint > 0 ? minutesPerPoint : 1) {}
    void restore();
    void step();     // grants what is due
    void changed();  // the number of points changed: a fresh period may begin
    void save() const;
    bool running() const { return counting; }  // false: full
    int secondsLeft() const;                   // until the next point
private:
    double period() const { return minutesPerPoint * 60.0; }
    void startPeriod();
    int minutesPerPoint;
    DateTime lastTime;    // up to here time has been counted
    double countGap = 0;  // seconds towards the next point
    bool counting = false;
};
