/*
 * Each point is tossed for separately, so none or all may be filled.
 */
#include "game/track/traps/Trap14Util.h"
#include "engine/scene/Description.h"

void Trap14Util::describe(Description<Trap14Util>& d) { d.plain(); }
