#include "game/track/machines/SpineTrapControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include <cmath>

static constexpr float HALF_DEPTH = 6;  // they sink by twice that
static constexpr double PACE = 2;       // radians a second

void SpineTrapControl::fixedStep(float) { node().moveTo({0, float(std::sin(PACE * Stage::current().gameTime)) * HALF_DEPTH - HALF_DEPTH, 0}); }
void SpineTrapControl::describe(Description<SpineTrapControl>& d) { d.plain(); }
