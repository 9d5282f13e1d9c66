#pragma once
#include "engine/base/Current.h"
#include <string>

// A moment of the local calendar: ticks of 100 nanoseconds since the start of the year 1.
class DateTime {
public:
    static constexpr long long SECOND = 10'000'000, MINUTE = 60 * SECOND, HOUR = 60 * MINUTE, DAY = 24 * HOUR;
    long long ticks = 0;

    static DateTime of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static bool read(std::string_view text, DateTime& into);  // "yyyy-MM-dd HH:mm:ss", "yyyy-MM-dd" and both with "/" or single digits
    std::string text() const;                                 // "yyyy-MM-dd HH:mm:ss"
    std::string dayText() const;                              // "yyyy-MM-dd"

    int year() const;
    int month() const;  // 1 … 12
    int day() const;    // 1 … 31
    int hour() const { return int(ticks % DAY / HOUR); }
    int minute() const { return int(ticks % HOUR / MINUTE); }
    int second() const { return int(ticks % MINUTE / SECOND); }
    int millisecond() const { return int(ticks % SECOND / 10'000); }
    int dayOfWeek() const { return int((ticks / DAY + 1) % 7); }  // 0 is Sunday
    DateTime date() const { return {ticks - ticks % DAY}; }       // its midnight: a key for "once a day"
    double secondsSince(DateTime earlier) const { return double(ticks - earlier.ticks) / SECOND; }

    friend DateTime operator+(DateTime moment, double seconds) { return {moment.ticks + (long long)(seconds * SECOND)}; }
    friend auto operator<=>(const DateTime&, const DateTime&) = default;
};

// The calendar. No other code asks the system for the date or time. Offscreen it starts at a given date and advances with
// interface time, so that a run can be repeated.
class Clock : public Current<Clock> {
public:
    Clock() = default;  // the machine's
    explicit Clock(DateTime start) : start(start), given(true) {}
    static DateTime now();
    // each frame, real seconds
    void pass(double seconds) {
        if (given)
            shift += seconds;
    }
    void setForward(double seconds) { shift += seconds; }

private:
    DateTime start;
    bool given = false;
    double shift = 0;
};
