#include "game/runner/cameras/CameraEvent.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/smoothfollow.h"

void CameraEvent::CameraMoveEnd() {
    smoothfollow::self->isBossAttack = true;
    smoothfollow::self->isCameraFreeMove = false;
}

void CameraEvent::describe(Description<CameraEvent>& d) { MESSAGES(d, CameraMoveEnd, PlayAttack); }
