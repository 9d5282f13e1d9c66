#include "game/older/helpers/LogOnEnab.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"

void LogOnEnab::enabled() { logInfo("{} 显示", node().name); }

void LogOnEnab::describe(Description<LogOnEnab>& d) { d.plain(); }
