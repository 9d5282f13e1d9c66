#include "game/track/LoadResourceTrigger.h"
#include "engine/scene/Description.h"
#include "game/track/RoadManager.h"

void LoadResourceTrigger::volumeEntered(Volume&) { RoadManager::self->enterTunnel(); }
void LoadResourceTrigger::describe(Description<LoadResourceTrigger>& d) { d.plain(); }
