/*
 * The number of traps varies, as every point has its own toss.
 */
#include "game/track/traps/Trap15Util.h"
#include "engine/scene/Description.h"

void Trap15Util::describe(Description<Trap15Util>& d) { d.plain(); }
