/*
 * Sliding is what counts here; a jump doesn't spare him.
 */
#include "game/track/traps/Trap09Trigger.h"
#include "engine/scene/Description.h"

void Trap09Trigger::describe(Description<Trap09Trigger>& d) { d.plain(); }
