/*
 * The draw of point and height is left to TrapUtil.
 */
#include "game/track/traps/Trap08Util.h"
#include "engine/scene/Description.h"

void Trap08Util::describe(Description<Trap08Util>& d) { d.plain(); }
