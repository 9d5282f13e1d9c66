#include "game/runner/skills/ForzenManager.h"
#include "engine/scene/Description.h"

void ForzenManager::enabled() {
    curTime = 0;
    PlayParticle(node());
}
void ForzenManager::fixedStep(float dt) {
    if (!paused())
        curTime += dt;
    if (curTime >= duration)
        Recycle();
}

void ForzenManager::describe(Description<ForzenManager>& d) { FIELDS(d, duration); }
