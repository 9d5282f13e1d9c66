#include "game/level_map/decorations/FogEffect.h"
#include "engine/scene/Description.h"

static constexpr float EDGE = 700;  // beyond the canvas

void FogEffect::frameStep(float dt) {
    const Vec3 at = node().localPosition();
    node().setLocalPosition({at.x, at.y < -EDGE ? EDGE : at.y - dt * distancePercent, at.z});
}
void FogEffect::describe(Description<FogEffect>& d) { FIELDS(d, distancePercent); }
