#include "game/track/Hazard.h"
#include "engine/scene/Description.h"

void Hazard::describe(Description<Hazard>& d) { d.plain(); }
