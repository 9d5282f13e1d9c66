#pragma once
#include <cstdint>
#include <vector>

// Counts the heap allocations of the game's main thread; a steady frame makes none. The count is taken in malloc, because
// exceptions and C libraries bypass `operator new`. Allocations of the graphics driver aren't counted.
class Allocations {
public:
    static long count();  // since the first call

    // Called by whatever makes or destroys an object, loads an asset or writes the save. Such a frame isn't steady.
    static void noteUnsteady();
    static long unsteadyEvents();

    // Begins to follow allocations until they are freed, and records the call stack of the first.
    static void watch();
    static bool anyKept();  // One of those since watch() hasn't been freed.
    // Ends the watch. Answers that stack as offsets into the program's file, innermost first, for addr2line. Empty while nothing was allocated.
    static std::vector<std::uintptr_t> trace();
};
