#pragma once
#include "engine/base/Clock.h"

// The day on which something that was paid for begins. What is bought while the clock is behind would be over as soon as the
// clock is right again. So it is dated with the latest day that the game knows, and begins once the clock has reached that.
//
//     save(PaidDay::today());          // when it is bought
//     if (PaidDay::begins(bought))     // whenever the saved day has been read
//         save(bought);
struct PaidDay {
    static void noteToday();  // when the game starts, and on each new day
    static DateTime today();
    static bool begins(DateTime& bought);  // true: it is today
};
