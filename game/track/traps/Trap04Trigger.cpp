/*
 * No jump or slide gets him past; TrapTrigger wounds him.
 */
#include "game/track/traps/Trap04Trigger.h"
#include "engine/scene/Description.h"

void Trap04Trigger::describe(Description<Trap04Trigger>& d) { d.plain(); }
