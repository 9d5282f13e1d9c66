/*
 * Height and look come from Trap01Trigger, the motion from Trap08Movement.
 */
#include "game/track/traps/Trap08Trigger.h"
#include "engine/scene/Description.h"

void Trap08Trigger::describe(Description<Trap08Trigger>& d) { d.plain(); }
