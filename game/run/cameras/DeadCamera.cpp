#include "game/run/cameras/DeadCamera.h"
#include "game/run/cameras/smoothfollow.h"
#include "engine/scene/Description.h"

void DeadCamera::SetCameraMove() { smoothfollow::self->SetTarget({shift, height, distance}); }
void DeadCamera::describe(Description<DeadCamera>& d) {
    d.field("shift", &DeadCamera::shift).field("height", &DeadCamera::height).field("distance", &DeadCamera::distance)
        .message("SetCameraMove", &DeadCamera::SetCameraMove);
}
