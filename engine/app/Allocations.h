#pragma once

// Counts the heap allocations of the game's main thread; a steady frame makes none. The count is taken in malloc, because
// exceptions and C libraries bypass `operator new`. Allocations of the graphics driver aren't counted.
class Allocations {
public:
    static long count();  // since the first call
};
