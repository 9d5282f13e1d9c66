#include "game/run/cameras/CameraPauseTrigger.h"
#include "game/run/cameras/smoothfollow.h"
#include "engine/scene/Description.h"

void CameraPauseTrigger::volumeEntered(Volume&) { smoothfollow::self->isStopCamera = true; }
void CameraPauseTrigger::describe(Description<CameraPauseTrigger>& d) { d.plain(); }
