/*
 * Hands debug messages to the engine's logger under three severities, all behind one gate in
 * write: until a Log component exists and has isDebug set, messages are dropped.
 */
#include "game/core/Log.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"

static void write(LogLevel level, std::string_view message) {
    if (Log::instance && Log::instance->isDebug)
        logAt(level, "{}", message);
}
void Log::d(std::string_view message) { write(LogLevel::Info, message); }
void Log::w(std::string_view message) { write(LogLevel::Warning, message); }
void Log::e(std::string_view message) { write(LogLevel::Error, message); }

void Log::describe(Description<Log>& d) { FIELDS(d, isDebug); }
