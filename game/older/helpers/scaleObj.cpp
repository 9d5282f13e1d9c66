#include "game/older/helpers/scaleObj.h"
#include "engine/scene/Description.h"
#include <cmath>

void scaleObj::animationStep(float dt) {
    uptime = std::fmod(uptime + dt, 2.0f);
    node().setLocalScale((std::abs(uptime - 1) + 1) / 2);
}

void scaleObj::describe(Description<scaleObj>& d) { d.plain(); }
