#pragma once
#include "game/track/Hazard.h"

// The next second and a half of the three lanes, in thin slices of time, and the cheapest way through them.
class LanePlan {
public:
    // What lies in a lane, from so many seconds ahead to so many.
    void addHazard(int lane, float from, float to, Hazard::Pass pass);
    void addPrize(int lane, float at, float worth);
    int sideToGo(int lane) const;  // now: −1 to the left, 1 to the right, 0 straight on
private:
    static constexpr int LANES = 3, SLICES = 30;
    float crossing(int slice, int from, int to) const;
    float cost[SLICES][LANES] = {};  // of running through
    bool taken[SLICES][LANES] = {};  // no place for a lane change
};
