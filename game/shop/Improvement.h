#pragma once
#include "engine/data/Table.h"
#include "game/core/PayConfigItem.h"
#include "game/ui/kit/GainList.h"

// The next step by which a hero, a weapon or a pet can grow: where it stands, what the step costs and
// what it brings. It is a snapshot: ask again after any change.
struct Improvement {
    enum Step { None, Unlock, Raise, Evolve };  // a hero who evolves is woken
    int itemId = 0;
    bool owned = true;
    Step step = None;
    int level = 0, highest = 0;
    int clicks = 0, clicksNeeded = 0;  // made at this level, and for the next; 0: one payment does it
    Row<PayConfigItem> price;
    std::vector<GainList::Gain> gains;

    static Improvement of(int itemId);  // without a step for items of other kinds
    static int levelsLeft(int itemId);  // up to its highest, owned or not
};
