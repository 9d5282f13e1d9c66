#include "game/runner/cameras/DeadCamera.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/smoothfollow.h"

void DeadCamera::SetCameraMove() { smoothfollow::self->SetTarget({shift, height, distance}); }
void DeadCamera::describe(Description<DeadCamera>& d) {
    FIELDS(d, shift, height, distance);
    MESSAGES(d, SetCameraMove);
}
