/*
 * Sends a line to the platform's bridge, which gets no level, or to the game's log.
 */
#include "game/ads/module/LogHelper.h"
#include "engine/base/Logging.h"
#include "game/ads/module/AdModule.h"

void LogHelper::write(const std::string& line, bool error) const {
    if (useSDKLog)
        ads().platform.bridge().log(line);
    else
        logAt(error ? LogLevel::Warning : LogLevel::Info, "{}", line);
}
