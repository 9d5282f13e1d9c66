#include "game/boot/drive/LanePlan.h"

static constexpr float SLICE = 0.05f;    // seconds
static constexpr int CHANGE_SLICES = 5;  // a lane change, and a little to spare
// Costs; a coin is worth 1.
static constexpr float BLOCK = 1000, BAR = 0.3f, CHANGE = 1.2f, CHANGE_BESIDE_HAZARD = 100;
static constexpr float DELAY = 0.01f, END_ASIDE = 2;  // of two equal ways the earlier one; the middle leaves him most choice

void LanePlan::addHazard(int lane, float from, float to, Hazard::Pass pass) {
    for (int slice = max(int(from / SLICE), 0); slice <= min(int(to / SLICE), SLICES - 1); ++slice) {
        cost[slice][lane] += pass == Hazard::Pass::Beside ? BLOCK : BAR;
        taken[slice][lane] = true;
    }
}
void LanePlan::addPrize(int lane, float at, float worth) {
    if (at >= 0 && int(at / SLICE) < SLICES)
        cost[int(at / SLICE)][lane] -= worth;
}

// The cost of a change of lanes that begins in this slice. Until it ends, the hero is in both lanes.
float LanePlan::crossing(int slice, int from, int to) const {
    float sum = CHANGE + DELAY * float(slice);
    for (int i = slice; i < slice + CHANGE_SLICES; ++i)
        sum += CHANGE_BESIDE_HAZARD * float(taken[i][from] + taken[i][to]) + max(cost[i][to], 0.0f);
    return sum;
}

int LanePlan::sideToGo(int lane) const {
    float rest[SLICES + 1][LANES] = {};  // the cheapest way on from there
    rest[SLICES][0] = rest[SLICES][2] = END_ASIDE;
    int sides[LANES] = {};
    for (int slice = SLICES - 1; slice >= 0; --slice)
        for (int from = 0; from < LANES; ++from) {
            float& best = rest[slice][from] = cost[slice][from] + rest[slice + 1][from];
            sides[from] = 0;
            for (const int side : {-1, 1}) {
                const int to = from + side;
                if (to < 0 || to >= LANES || slice + CHANGE_SLICES > SLICES)
                    continue;
                if (const float way = crossing(slice, from, to) + rest[slice + CHANGE_SLICES][to]; way < best) {
                    best = way;
                    sides[from] = side;
                }
            }
        }
    return sides[lane];
}
