#pragma once
#include "engine/data/Json.h"
#include <cstdint>
#include <vector>

// Watches the driver's frames for heap allocations. A frame is steady unless something in it called
// Allocations::noteUnsteady(), or it is "growing": it keeps memory beyond its end, as when a pool, a list or a cache first reaches a
// new size. What the driver itself allocates between frames isn't counted.
class SteadyFrames {
public:
    void beginFrame();
    void endFrame();
    // Since the last report: {"frames": 600, "growing": 3, "steady": 595, "allocations": 0, "callers": []}. The allocations are those of
    // the steady frames, and each caller is the call stack of the first one in such a frame.
    Json report();

private:
    long allocationsBefore = 0, eventsBefore = 0;
    int frames = 0, growing = 0, steady = 0, allocations = 0;
    std::vector<std::vector<std::uintptr_t>> callers;
};
