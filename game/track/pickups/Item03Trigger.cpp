#include "game/track/pickups/Item03Trigger.h"
#include "engine/scene/Description.h"

void Item03Trigger::describe(Description<Item03Trigger>& d) { d.plain(); }
