/*
 * TrapTrigger lets him by while his `downLastTime` is above 0.
 */
#include "game/track/traps/Trap02Trigger.h"
#include "engine/scene/Description.h"

void Trap02Trigger::describe(Description<Trap02Trigger>& d) { d.plain(); }
