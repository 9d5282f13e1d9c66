#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include <chrono>
#include <ctime>

using namespace std::chrono;
static constexpr long long DAYS_TO_1970 = 719162;

DateTime DateTime::of(int year, int month, int day, int hour, int minute, int second) {
    const sys_days date = std::chrono::year(year) / std::chrono::month(unsigned(month)) / std::chrono::day(unsigned(day));
    return {(date.time_since_epoch().count() + DAYS_TO_1970) * DAY + hour * HOUR + minute * MINUTE + second * SECOND};
}
static year_month_day dateOf(DateTime moment) { return sys_days(days(moment.ticks / DateTime::DAY - DAYS_TO_1970)); }
int DateTime::year() const { return int(dateOf(*this).year()); }
int DateTime::month() const { return int(unsigned(dateOf(*this).month())); }
int DateTime::day() const { return int(unsigned(dateOf(*this).day())); }

// Consumes the leading number and the separators after it; −1 when there is none.
static int nextNumber(std::string_view& text, std::string_view marks) {
    std::size_t length = 0;
    while (length < text.size() && length < 5 && text[length] >= '0' && text[length] <= '9')
        ++length;
    const int number = length ? intOf(text.substr(0, length), -1) : -1;
    text.remove_prefix(length);
    if (!text.empty()) {
        if (marks.find(text[0]) == marks.npos)
            return -1;
        text.remove_prefix(1);
    }
    return number;
}
bool DateTime::read(std::string_view text, DateTime& into) {
    const int year = nextNumber(text, "-/"), month = nextNumber(text, "-/"), day = nextNumber(text, " T");
    int time[3] = {};
    const bool timed = !text.empty();
    for (int i = 0; timed && i < 3; ++i)
        time[i] = i == 2 && text.empty() ? 0 : nextNumber(text, i < 2 ? ":" : "");
    const auto date = std::chrono::year(year) / std::chrono::month(unsigned(month)) / std::chrono::day(unsigned(day));
    if (year < 1 || year > 9999 || month < 1 || day < 1 || !date.ok() || !text.empty() || time[0] < 0 || time[0] > 23 || time[1] < 0 || time[1] > 59
        || time[2] < 0 || time[2] > 59)
        return false;
    into = of(year, month, day, time[0], time[1], time[2]);
    return true;
}
std::string DateTime::dayText() const { return textOf("{:04}-{:02}-{:02}", year(), month(), day()); }
std::string DateTime::text() const { return textOf("{} {:02}:{:02}:{:02}", dayText(), hour(), minute(), second()); }

static DateTime machineTime() {
    const auto now = system_clock::now();
    const std::time_t seconds = system_clock::to_time_t(now);
    std::tm local{};
    localtime_r(&seconds, &local);
    DateTime moment = DateTime::of(local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec);
    moment.ticks += duration_cast<duration<long long, std::ratio<1, 10'000'000>>>(now.time_since_epoch()).count() % DateTime::SECOND;
    return moment;
}
DateTime Clock::now() {
    if (!present())
        return machineTime();
    const Clock& clock = current();
    return (clock.given ? clock.start : machineTime()) + clock.shift;
}
