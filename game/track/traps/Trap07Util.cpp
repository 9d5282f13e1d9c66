/*
 * The points are all used, so chance plays no part.
 */
#include "game/track/traps/Trap07Util.h"
#include "engine/scene/Description.h"

void Trap07Util::describe(Description<Trap07Util>& d) { d.plain(); }
