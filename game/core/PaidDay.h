#pragma once
#include "engine/base/Clock.h"

// The day on which something that was paid for begins. What is bought while the clock is behind would be over as soon as the
// clock is right again. So it is dated with the latest day that the game knows, and begins at the next start that isn't before
// that day.
//
//     PlayerUtils::Save(KEY, textOf("{}", PaidDay::today().ticks));                    // when it is bought
//     const DateTime bought = PaidDay::begin({longOf(PlayerUtils::GetString(KEY))});   // from then on
struct PaidDay {
    static void noteStart();  // once, when the game starts
    static DateTime today();
    static DateTime begin(DateTime saved);
};
