#include "game/run/cameras/CameraTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/cameras/smoothfollow.h"

void CameraTrigger::volumeEntered(Volume&) { smoothfollow::self->SetCurAttribute(toLevel); }

void CameraTrigger::describe(Description<CameraTrigger>& d) { FIELDS(d, toLevel); }
