#include "game/track/moving/PlaneFlyTrigger.h"
#include "game/track/moving/PlaneFly.h"
#include "engine/scene/Description.h"

void PlaneFlyTrigger::volumeEntered(Volume&) { node().componentAbove<PlaneFly>()->OnStartFly(); }
void PlaneFlyTrigger::describe(Description<PlaneFlyTrigger>& d) { d.plain(); }
