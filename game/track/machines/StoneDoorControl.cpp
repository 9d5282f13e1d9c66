#include "game/track/machines/StoneDoorControl.h"
#include "engine/scene/Description.h"
#include <cmath>

void StoneDoorControl::enabled() {
    node().setLocalPosition({});
    startTime = 0;
}
void StoneDoorControl::fixedStep(float dt) {
    startTime += dt;
    node().moveTo(node().localTurn() * Vec3{std::abs(std::sin(startTime)) * reach, 0, 0});
}
void StoneDoorControl::describe(Description<StoneDoorControl>& d) { FIELDS(d, reach); }
