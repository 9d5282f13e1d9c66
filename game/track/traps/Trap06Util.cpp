/*
 * TrapUtil picks the point at random each time it places.
 */
#include "game/track/traps/Trap06Util.h"
#include "engine/scene/Description.h"

void Trap06Util::describe(Description<Trap06Util>& d) { d.plain(); }
