/*
 * Draws a new rotSpeed at each enabling, over any value set before; the turning itself is
 * Rotate1's.
 */
#include "game/track/machines/Rotate.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"

static constexpr float SLOWEST = 4, FASTEST = 6;  // degrees a second

void Rotate::enabled() { rotSpeed = Random::current().range(SLOWEST, FASTEST); }
void Rotate::describe(Description<Rotate>& d) { d.plain(); }
