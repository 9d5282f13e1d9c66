/*
 * Adds a small turn to the node in each step.
 */
#include "game/track/machines/Rotate1.h"
#include "engine/scene/Description.h"

void Rotate1::work(float dt) {
    // The new turn is multiplied on the right, so its axis counts in the node's own frame; back()
    // brings the world's upright there.
    const Vec3 up{0, 1, 0}, axis = isWorld ? node().worldTurn().back() * up : up;
    node().turnTo(node().localTurn() * Turn::about(axis, rotSpeed * dt));
}
void Rotate1::describe(Description<Rotate1>& d) { FIELDS(d, rotSpeed, isWorld); }
