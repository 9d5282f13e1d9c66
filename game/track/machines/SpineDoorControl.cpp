#include "game/track/machines/SpineDoorControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include <cmath>

void SpineDoorControl::fixedStep(float) { node().moveTo({float(std::sin(Stage::current().gameTime)) * reach, 0, 0}); }
void SpineDoorControl::describe(Description<SpineDoorControl>& d) { FIELDS(d, reach); }
