/*
 * Judges the hit alone; jumping or sliding doesn't spare him.
 */
#include "game/track/traps/Trap11Trigger.h"
#include "engine/scene/Description.h"

void Trap11Trigger::describe(Description<Trap11Trigger>& d) { d.plain(); }
