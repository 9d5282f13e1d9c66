/*
 * Computes the height from the run's clock, so no state has to be reset.
 */
#include "game/track/machines/SpineTrapControl.h"
#include "engine/scene/Description.h"
#include "game/runner/GameControl.h"
#include <cmath>

static constexpr float HALF_DEPTH = 6;  // they sink by twice that
static constexpr double PACE = 2;       // radians a second

// Subtracting the half depth keeps the tips from rising above the origin: sine 1 gives 0, sine -1
// gives -12.
void SpineTrapControl::work(float) { node().moveTo({0, float(std::sin(PACE * GameControl::self->time)) * HALF_DEPTH - HALF_DEPTH, 0}); }
void SpineTrapControl::describe(Description<SpineTrapControl>& d) { d.plain(); }
