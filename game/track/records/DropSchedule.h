#pragma once
#include "game/basics/SideValue.h"
#include <vector>

// In which play of its level the edition's find falls next. HollinItem saves it.
struct DropSchedule {
    int last = 0;      // the find falls in the play after this one
    int interval = 0;  // the one that has been reached; the first find counts as two, and saves rely on it
    int found = 0;

    // Whether it falls in this play; then the next one is planned. Plays that went by are skipped.
    bool isDue(int play, const std::vector<SideIntValue>& intervals, int most);

private:
    int nextStep(const std::vector<SideIntValue>& intervals);
};
