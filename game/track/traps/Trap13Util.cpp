/*
 * TrapUtil draws the single point anew at each placing.
 */
#include "game/track/traps/Trap13Util.h"
#include "engine/scene/Description.h"

void Trap13Util::describe(Description<Trap13Util>& d) { d.plain(); }
