#pragma once
#include "game/core/Ids.h"

// A run that the player chooses: what it is, and which level. Whoever wants to know what is played asks current().
//
//     const RunChoice third{RunChoice::MapLevel, LevelId(3)};
//     third.announce();  // the player taps on it
//     third.begin(60);   // he starts it, and its mission is to run 60 m
//
// The choice is kept in the cells Game_Level and Game_Level_Type, which the logs report. Only these functions and
// markPage() write them.
struct RunChoice {
    enum Kind { None, MapLevel, EditionLevel, Endless, HolidayBoss };  // EditionLevel: on the partner edition's page
    Kind kind = None;
    LevelId level = {};  // The holiday boss has a record among the map's levels, too.

    static RunChoice current();                                // the run that goes on or has just ended; a page's mark hides it
    static RunChoice fromCells(int gameLevel, int levelType);  // from values of the two cells that were saved
    int gameLevel() const;
    int levelType() const;

    // The player has turned to it. A battle and the ways to the hero screen announce an empty choice.
    void announce() const;
    // It starts. `target` is what its first mission asks for; −1: it has none.
    void begin(int target = -1) const;

    friend bool operator==(const RunChoice&, const RunChoice&) = default;
};

constexpr int NO_LEVEL = -9999;  // in the cell Game_Level, until the first run
// The pages on which something is bought or given outside a run. The spending log names them in the place of a level.
enum class PageMark { Map = -3, BattleResult = -10, HolidayBoss = -16, OnlineReward = -18, PetPack = -20 };
void markPage(PageMark page);

// Marks a page as long as it lives, then restores what the cell held.
class PageMarked {
public:
    explicit PageMarked(PageMark page);
    ~PageMarked();
    PageMarked(const PageMarked&) = delete;

private:
    const int before;
};
