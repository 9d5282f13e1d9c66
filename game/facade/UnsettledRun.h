#pragma once
#include "engine/base/Current.h"
#include "game/core/ItemManager.h"

// Protects what a run has earned until a result screen or the way home has banked it. A win is noted in the
// saved game at the goal; should the result screen never come, the next start books it.
// Where the game owns no UnsettledRun, as in most tests, the methods do nothing.
class UnsettledRun : public Current<UnsettledRun> {
public:
    static void begin();
    static void keepWin();          // The level can no longer be lost.
    static void fall(bool fallen);  // The hero has died, or stands up again.
    static void settle();           // The findings have been banked.
    static void bookWin();          // The player goes home after the goal, before the result screen has come.

    static void atQuit();  // The program is ending in an orderly way.
    // At the start, once the tables have been read. It hands out all that the win brings.
    static void bookKeptWin();

    static std::vector<ItemStack> findings();  // the coins, with their bonus, and the fragments of the current run

private:
    static bool isOpen() { return present() && current().open; }
    bool open = false, fallen = false;
};
