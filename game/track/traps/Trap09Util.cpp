/*
 * `trapName` still decides whether showing it places anything, `trapTag` what.
 */
#include "game/track/traps/Trap09Util.h"
#include "engine/scene/Description.h"

void Trap09Util::describe(Description<Trap09Util>& d) { FIELDS(d, trapTag); }
