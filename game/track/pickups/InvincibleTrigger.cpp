#include "game/track/pickups/InvincibleTrigger.h"
#include "engine/scene/Description.h"

void InvincibleTrigger::describe(Description<InvincibleTrigger>& d) { d.plain(); }
