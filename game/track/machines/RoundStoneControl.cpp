/*
 * Derives the tilt from the run's clock, not from dt, so stones that are active rock in step.
 */
#include "game/track/machines/RoundStoneControl.h"
#include "engine/scene/Description.h"
#include "game/runner/GameControl.h"
#include <cmath>

static constexpr float SWAY = 20;  // degrees to each side

void RoundStoneControl::work(float) {
    // This replaces the node's turn outright. At sine 1 it leans 20 degrees, at -1 as far the
    // other way.
    if (actived)
        node().turnTo(Turn::about({0, 0, 1}, float(std::sin(GameControl::self->time)) * SWAY));
}
void RoundStoneControl::describe(Description<RoundStoneControl>& d) { FIELDS(d, actived); }
