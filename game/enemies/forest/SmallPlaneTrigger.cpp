#include "game/enemies/forest/SmallPlaneTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/enemies/forest/SmallPlane.h"

void SmallPlaneTrigger::volumeEntered(Volume& other) { node().componentAbove<SmallPlane>()->meet(other.node()); }

void SmallPlaneTrigger::describe(Description<SmallPlaneTrigger>& d) { d.plain(); }
