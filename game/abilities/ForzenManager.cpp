/*
 * Counts fixed steps while not paused and switches its node off at duration.
 */
#include "game/abilities/ForzenManager.h"
#include "engine/scene/Description.h"

void ForzenManager::fixedStep(float dt) {
    if (!paused())
        curTime += dt;
    if (curTime >= duration)
        node().setActive(false);
}

void ForzenManager::describe(Description<ForzenManager>& d) { FIELDS(d, duration); }
