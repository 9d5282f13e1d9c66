#include "game/runner/skills/FireRainManager.h"
#include "engine/scene/Description.h"

void FireRainManager::enabled() {
    curTime = 0;
    fireIndex = 0;
}
void FireRainManager::disabled() {
    for (Node& part : node().children())
        part.setActive(false);
}

void FireRainManager::fixedStep(float dt) {
    if (paused())
        return;
    curTime += dt;
    const bool more = fireIndex < node().children().count();
    if (curTime < (more ? timeInterval : duration))
        return;
    if (!more)
        return Recycle();
    curTime -= timeInterval;
    PlayFireRain(fireIndex++);
}

void FireRainManager::PlayFireRain(int index) {
    Node* part = node().children().nodes.at(std::size_t(index));
    part->setActive(true);
    PlayParticle(*part);
}

void FireRainManager::describe(Description<FireRainManager>& d) { FIELDS(d, timeInterval, duration); }
