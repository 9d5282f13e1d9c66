#include "game/track/pickups/ChangeItemTrigger.h"
#include "engine/scene/Description.h"

void ChangeItemTrigger::describe(Description<ChangeItemTrigger>& d) { FIELDS(d, giant, duration); }
