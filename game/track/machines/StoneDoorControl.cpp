/*
 * Slides the slab by its own clock, which restarts at each enabling.
 */
#include "game/track/machines/StoneDoorControl.h"
#include "engine/scene/Description.h"
#include <cmath>

static constexpr float REACH = 35;

void StoneDoorControl::enabled() {
    node().setLocalPosition({});
    startTime = 0;
}
void StoneDoorControl::work(float dt) {
    startTime += dt;
    // abs() turns the slab back at 0 instead of letting it cross over: 0, 35, 0 in about 3.1
    // seconds. The local turn makes it follow its own side.
    node().moveTo(node().localTurn() * Vec3{std::abs(std::sin(startTime)) * REACH, 0, 0});
}
void StoneDoorControl::describe(Description<StoneDoorControl>& d) { d.plain(); }
