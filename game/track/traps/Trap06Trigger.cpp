/*
 * Judged by TrapTrigger on entry, whichever way he is moving.
 */
#include "game/track/traps/Trap06Trigger.h"
#include "engine/scene/Description.h"

void Trap06Trigger::describe(Description<Trap06Trigger>& d) { d.plain(); }
