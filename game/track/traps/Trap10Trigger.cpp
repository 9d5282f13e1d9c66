/*
 * TrapTrigger lets him by while `doingJump` is set.
 */
#include "game/track/traps/Trap10Trigger.h"
#include "engine/scene/Description.h"

void Trap10Trigger::describe(Description<Trap10Trigger>& d) { d.plain(); }
