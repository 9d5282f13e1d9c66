/*
 * TrapUtil draws both the point and the height of the bar.
 */
#include "game/track/traps/Trap01Util.h"
#include "engine/scene/Description.h"

void Trap01Util::describe(Description<Trap01Util>& d) { d.plain(); }
