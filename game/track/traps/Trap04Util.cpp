/*
 * TrapUtil visits the points in order and fills each one.
 */
#include "game/track/traps/Trap04Util.h"
#include "engine/scene/Description.h"

void Trap04Util::describe(Description<Trap04Util>& d) { d.plain(); }
