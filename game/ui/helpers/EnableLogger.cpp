#include "game/ui/helpers/EnableLogger.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"

void EnableLogger::enabled() { logError("{} is enabled", node().name); }
void EnableLogger::disabled() { logError("{} is disabled", node().name); }
void EnableLogger::describe(Description<EnableLogger>& d) { d.plain(); }
