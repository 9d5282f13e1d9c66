#pragma once

// How often the game's own thread has taken memory from the heap: steady frames take none. Counted in
// malloc, because thrown objects and C libraries pass `operator new` by. What the graphics driver
// takes for itself isn't ours and doesn't count.
class Allocations {
public:
    static long count();  // since the first call
};
