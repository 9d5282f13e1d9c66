#include "game/track/ThrownPickup.h"
#include "engine/scene/Description.h"

void ThrownPickup::describe(Description<ThrownPickup>& d) { d.plain(); }
