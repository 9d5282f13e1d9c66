#include "game/track/machines/SpineDoorControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include <cmath>

static constexpr float REACH = 50;

void SpineDoorControl::fixedStep(float) { node().moveTo({float(std::sin(Stage::current().gameTime)) * REACH, 0, 0}); }
void SpineDoorControl::describe(Description<SpineDoorControl>& d) { d.plain(); }
