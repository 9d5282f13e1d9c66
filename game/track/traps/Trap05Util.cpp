/*
 * Every point gets its trap, as far as the pool has them.
 */
#include "game/track/traps/Trap05Util.h"
#include "engine/scene/Description.h"

void Trap05Util::describe(Description<Trap05Util>& d) { d.plain(); }
