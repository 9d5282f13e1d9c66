#include "game/track/pickups/Item03Trigger.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"

void Item03Trigger::leave() { run(vanish()); }
Routine Item03Trigger::vanish() {
    AWAIT(nextFrame());
    Pickup::leave();
}
void Item03Trigger::describe(Description<Item03Trigger>& d) { d.plain(); }
