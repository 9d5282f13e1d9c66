#include "game/run/CameraRound.h"
#include "engine/scene/Description.h"

float CameraRound::getDistance() const { return 0; }
void CameraRound::describe(Description<CameraRound>& d) { d.plain(); }
