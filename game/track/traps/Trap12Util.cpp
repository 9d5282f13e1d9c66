/*
 * One point is drawn at random, the others stay empty.
 */
#include "game/track/traps/Trap12Util.h"
#include "engine/scene/Description.h"

void Trap12Util::describe(Description<Trap12Util>& d) { d.plain(); }
