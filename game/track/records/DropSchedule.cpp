/*
 * Plans in which play the next find falls, by drawing a distance from a list of ranges. `isDue`
 * first catches up with the play, then answers, and on a find plans the next one.
 */
#include "game/track/records/DropSchedule.h"
#include "engine/base/Random.h"
#include "engine/base/Vec.h"

// The upper end of `range` is left out, hence the + 1: 3 to 5 gives 3, 4 or 5.
static int drawn(SideIntValue range) { return Random::current().range(range.min, range.max + 1); }

// Plays up to the next find: of the interval after this one, while there is one.
int DropSchedule::nextStep(const std::vector<SideIntValue>& intervals) {
    const int final = int(intervals.size()) - 1;
    if (interval < final)
        ++interval;
    // With a single interval the first draw has already moved `interval` to 1, past the end; `min`
    // keeps to the last one.
    return drawn(intervals[std::size_t(min(interval, final))]);
}

bool DropSchedule::isDue(int play, const std::vector<SideIntValue>& intervals, int most) {
    if (intervals.empty())
        return false;
    if (last == 0) {
        // With intervals of exactly 3, 5 and 7, `last` becomes 3 and `interval` 1. Play 4 is due,
        // moves on to the 7, and plans play 11.
        last = drawn(intervals[std::size_t(clamp(interval, 0, int(intervals.size()) - 1))]);
        ++interval;
    }
    // A step of at least 1 makes sure that the loop ends, even if a range yields 0.
    while (last < play - 1)
        last += max(nextStep(intervals), 1);
    if (play != last + 1 || (most != -1 && found >= most))
        return false;
    last = play - 1 + nextStep(intervals);
    ++found;
    return true;
}
