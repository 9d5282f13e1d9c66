/*
 * Moves its node down frame by frame and wraps it from 700 units below to 700 above; at speed 50
 * one pass takes 28 seconds.
 */
#include "game/level_map/decorations/FogEffect.h"
#include "engine/scene/Description.h"

static constexpr float EDGE = 700;  // beyond the canvas

void FogEffect::Enable() {
    x = node().localPosition().x;
    z = node().localPosition().z;
}
void FogEffect::frameStep(float dt) {
    const float y = node().localPosition().y;
    node().setLocalPosition({x, y < -EDGE ? EDGE : y - dt * distancePercent, z});
}
void FogEffect::describe(Description<FogEffect>& d) { FIELDS(d, distancePercent); }
