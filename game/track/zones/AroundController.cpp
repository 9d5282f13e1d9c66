/*
 * Hands the camera a new target on each entry; nothing here puts the old one back, so it holds
 * until another is set.
 */
#include "game/track/zones/AroundController.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/smoothfollow.h"

void AroundController::volumeEntered(Volume&) { smoothfollow::self->SetTarget({shift, height, distance}); }
void AroundController::describe(Description<AroundController>& d) { FIELDS(d, shift, height, distance); }
