/*
 * The swing isn't made here; this only judges the hit.
 */
#include "game/track/traps/Trap07Trigger.h"
#include "engine/scene/Description.h"

void Trap07Trigger::describe(Description<Trap07Trigger>& d) { d.plain(); }
