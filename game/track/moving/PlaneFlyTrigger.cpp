#include "game/track/moving/PlaneFlyTrigger.h"
#include "engine/scene/Description.h"
#include "game/track/moving/PlaneFly.h"

void PlaneFlyTrigger::volumeEntered(Volume&) { node().componentAbove<PlaneFly>()->OnStartFly(); }
void PlaneFlyTrigger::describe(Description<PlaneFlyTrigger>& d) { d.plain(); }
