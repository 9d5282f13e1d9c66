/*
 * Neither jump nor slide helps, but TrapTrigger still honours his protections.
 */
#include "game/track/traps/Trap05Trigger.h"
#include "engine/scene/Description.h"

void Trap05Trigger::describe(Description<Trap05Trigger>& d) { d.plain(); }
