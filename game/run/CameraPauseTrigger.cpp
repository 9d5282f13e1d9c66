#include "game/run/CameraPauseTrigger.h"
#include "game/run/smoothfollow.h"
#include "engine/scene/Description.h"

void CameraPauseTrigger::volumeEntered(Volume&) { smoothfollow::self->isStopCamera = true; }
void CameraPauseTrigger::describe(Description<CameraPauseTrigger>& d) { d.plain(); }
