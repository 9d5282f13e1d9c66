#pragma once
#include <string_view>

// Lets calls to the system fail: the game's own, SQLite's and the standard library's.
//
//     SystemCalls::watch({.call = 12, .error = EIO});
//     …
//     const int seen = SystemCalls::stop();
struct SystemCalls {
    struct Fault {
        int call = 0;                 // the number of the one that fails, from 1; 0: none, they are only counted
        int error = 0;                // its errno
        bool lasting = false;         // so do all that follow
        std::string_view names = {};  // "flock fcntl64": only such calls count. Empty: all
    };
    static void watch(const Fault& fault);  // until stop(), on this thread
    static int stop();                      // returns how many there were
    static const char* lastFailed();        // its name
};
