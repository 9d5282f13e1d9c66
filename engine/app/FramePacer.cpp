#include "engine/app/FramePacer.h"
#include "engine/base/Vec.h"

static constexpr int USUAL_RATE = 60;    // hertz
static constexpr int SLOWEST_PACE = 58;  // frames a second; below 60, because displays call 119.88 Hz "119"
static constexpr double LEAD = 0.8;      // of one refresh: a swap comes this early, so that it never misses its refresh

void FramePacer::setRefreshRate(int hertz) { refreshRate = hertz > 0 ? hertz : USUAL_RATE; }
int FramePacer::refreshesPerFrame() const { return max(refreshRate / SLOWEST_PACE, 1); }

// Reported rates are rounded down. A schedule that is slightly too fast is held back by the display in every frame,
// whereas one that is too slow would drift until it misses a refresh.
double FramePacer::period() const { return double(refreshesPerFrame()) / (refreshRate + 1); }

double FramePacer::nextSwap() const { return due - LEAD / refreshRate; }
void FramePacer::swapped(double now) { due = max(due, now) + period(); }
