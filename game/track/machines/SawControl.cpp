/*
 * Adds to the blade's present turn in each step, so switching `actived` off keeps its angle. A
 * full circle takes 36 seconds.
 */
#include "game/track/machines/SawControl.h"
#include "engine/scene/Description.h"

static constexpr float DEGREES_PER_SECOND = 10;

void SawControl::work(float dt) {
    if (actived)
        node().turnTo(node().localTurn() * Turn::about(axis, DEGREES_PER_SECOND * dt));
}
void SawControl::describe(Description<SawControl>& d) { FIELDS(d, actived, axis); }
