#include "game/runner/cameras/CameraTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/smoothfollow.h"

void CameraTrigger::volumeEntered(Volume&) { smoothfollow::self->SetCurAttribute(toLevel); }

void CameraTrigger::describe(Description<CameraTrigger>& d) { FIELDS(d, toLevel); }
