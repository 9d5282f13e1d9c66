#include "game/run/LevelTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/smoothfollow.h"

void LevelTrigger::volumeEntered(Volume&) { smoothfollow::self->SetCurAttribute(level); }
void LevelTrigger::describe(Description<LevelTrigger>& d) { FIELDS(d, level); }
