/*
 * Places traps in a zigzag along the points, starting on a random side.
 */
#include "game/track/traps/Trap11Util.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"

void Trap11Util::Init(std::string_view tag, Node& parent) {
    float shift = Random::current().chance(0.5f) ? shiftLength : -shiftLength;
    for (const Ref<Node>& point : positions) {
        if (const Ref<Node> trap = put(tag, *point, parent))
            trap->setWorldPosition(point->worldPosition() + point->right() * shift);
        // Turns even when the pool had no trap, so sides follow the points: with a length of 2,
        // +2, -2, +2.
        shift = -shift;
    }
}
void Trap11Util::describe(Description<Trap11Util>& d) { FIELDS(d, shiftLength); }
