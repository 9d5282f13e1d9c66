#pragma once

// A day as one number, yyyymmdd, for counters that are kept for a day. Older versions saved only the day of the month; such a
// number counts as a day of this month.
struct DayStamp {
    static int today();
    static bool isToday(int saved);
};
