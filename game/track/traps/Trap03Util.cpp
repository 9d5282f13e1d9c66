/*
 * Borrows one trap and sets its place on the path from the game clock in each fixed step.
 */
#include "game/track/traps/Trap03Util.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/basics/PingPong.h"
#include "game/runner/GameControl.h"
#include "game/track/ObstructManager.h"

void Trap03Util::Init(std::string_view tag, Node& parent) {
    controller->Setup(true);
    put(tag, controller->node(), parent);
}
void Trap03Util::fixedStep(float) {
    // Must come first: a trap that has gone back to the pool may be lent elsewhere, and would be
    // dragged onto this path.
    forgetLostTraps();
    for (const Ref<Node>& trap : traps)
        if (const Ref<ObstructManager> flight = trap->component<ObstructManager>(); !flight || !flight->CheckStartFly())
            trap->moveToWorld(controller->pointAt(pingPong(GameControl::self->time * speed, 1)));
}
void Trap03Util::describe(Description<Trap03Util>& d) { FIELDS(d, controller, speed); }
