#pragma once
#include "engine/base/Current.h"
#include "engine/base/Text.h"
#include <vector>

// The log goes to standard error, one line per event: logWarning("{} lacks {}", file, field). Never log a secret: no key, no
// device id, no query string of a URL.
enum class LogLevel { Detail, Info, Warning, Error, Nothing };

void writeLog(LogLevel level, std::string_view pattern, const TextValue* values, int count);

template <class... V> void logAt(LogLevel level, std::string_view pattern, const V&... values) {
    const TextValue list[] = {TextValue(values)..., TextValue(0)};
    writeLog(level, pattern, list, sizeof...(values));
}
template <class... V> void logDetail(std::string_view pattern, const V&... values) { logAt(LogLevel::Detail, pattern, values...); }
template <class... V> void logInfo(std::string_view pattern, const V&... values) { logAt(LogLevel::Info, pattern, values...); }
template <class... V> void logWarning(std::string_view pattern, const V&... values) { logAt(LogLevel::Warning, pattern, values...); }
template <class... V> void logError(std::string_view pattern, const V&... values) { logAt(LogLevel::Error, pattern, values...); }

// Receives every log event, including those below the shown level.
class LogListener {
public:
    virtual void logged(LogLevel level, const std::string& text) = 0;

protected:
    ~LogListener() = default;
};

// The log's level and listeners. While none exists, warnings and errors are shown.
class Logging : public Current<Logging> {
public:
    LogLevel least = LogLevel::Warning;  // the lowest level that is shown
    std::vector<LogListener*> listeners;
    static LogLevel levelNamed(std::string_view name);  // "detail" "info" "warning" "error" "nothing"
};
