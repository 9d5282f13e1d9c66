#include "game/runner/cameras/CameraPauseTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/smoothfollow.h"

void CameraPauseTrigger::volumeEntered(Volume&) { smoothfollow::self->isStopCamera = true; }
void CameraPauseTrigger::describe(Description<CameraPauseTrigger>& d) { d.plain(); }
