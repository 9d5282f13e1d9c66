#include "game/runner/cameras/LookAtTarget.h"
#include "engine/scene/Description.h"

void LookAtTarget::describe(Description<LookAtTarget>& d) { FIELDS(d, target); }
