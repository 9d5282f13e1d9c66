/*
 * TrapUtil fills every point here, without tossing for any.
 */
#include "game/track/traps/Trap02Util.h"
#include "engine/scene/Description.h"

void Trap02Util::describe(Description<Trap02Util>& d) { d.plain(); }
