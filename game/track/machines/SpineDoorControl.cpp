/*
 * Computes the place from the run's clock alone, about the parent's origin; any other local
 * position, height included, is overwritten.
 */
#include "game/track/machines/SpineDoorControl.h"
#include "engine/scene/Description.h"
#include "game/runner/GameControl.h"
#include <cmath>

static constexpr float REACH = 50;

void SpineDoorControl::work(float) { node().moveTo({float(std::sin(GameControl::self->time)) * REACH, 0, 0}); }
void SpineDoorControl::describe(Description<SpineDoorControl>& d) { d.plain(); }
