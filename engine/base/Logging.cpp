#include "engine/base/Logging.h"
#include "engine/base/Allocations.h"
#include <cstdio>
#include <exception>

static LogLevel least() { return Logging::present() ? Logging::current().least : LogLevel::Warning; }

LogLevel Logging::levelNamed(std::string_view name) {
    constexpr const char* NAMES[] = {"detail", "info", "warning", "error"};
    for (int i = 0; i < 4; ++i)
        if (name == NAMES[i])
            return LogLevel(i);
    return LogLevel::Nothing;
}

// Every event is a single line, so that text from outside can't forge another one.
static void onOneLine(std::string& text) {
    for (char& letter : text)
        if (std::uint8_t(letter) < ' ' && letter != '\t')
            letter = ' ';
}

void writeLog(LogLevel level, std::string_view pattern, const TextValue* values, int count) {
    const bool shown = level >= least(), heard = Logging::present() && !Logging::current().listeners.empty();
    if (!shown && !heard)
        return;
    if (!shown)
        Allocations::noteUnsteady();  // Only a listener wants the text, and players have none.
    std::string text;
    try {
        writeText(text, pattern, values, count);
    } catch (const std::exception&) {
        text = pattern;
    }  // a broken format must not end the work that it reports
    onOneLine(text);
    if (shown) {
        constexpr const char* MARKS[] = {"detail: ", "", "warning: ", "error: ", ""};
        const std::string line = MARKS[int(level)] + text + '\n';
        std::fwrite(line.data(), 1, line.size(), stderr);
    }
    if (heard)
        for (std::size_t i = 0; i < Logging::current().listeners.size(); ++i)
            Logging::current().listeners[i]->logged(level, text);
}
