#include "game/track/pickups/ChangeItemTrigger.h"
#include "engine/scene/Description.h"

void ChangeItemTrigger::describe(Description<ChangeItemTrigger>& d) {
    d.field("giant", &ChangeItemTrigger::giant).field("duration", &ChangeItemTrigger::duration);
}
