/*
 * The trap only judges the hit; Trap03Util moves it.
 */
#include "game/track/traps/Trap03Trigger.h"
#include "engine/scene/Description.h"

void Trap03Trigger::describe(Description<Trap03Trigger>& d) { d.plain(); }
