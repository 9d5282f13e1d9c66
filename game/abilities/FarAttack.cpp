/*
 * Answers the Create message by copying the projectile into the run's items, placed at the start
 * node and turned like this one.
 */
#include "game/abilities/FarAttack.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/run/GameControl.h"

void FarAttack::Create() {
    const Ref<Node> shot = Templates::current().copy(projectile, *GameControl::self->items, false);
    // Position and turn are set before activation, so the shot begins in its place.
    shot->setWorldPosition(start->worldPosition());
    shot->setWorldTurn(node().worldTurn());
    shot->setActive(true);
}

void FarAttack::describe(Description<FarAttack>& d) {
    FIELDS(d, projectile, start);
    MESSAGES(d, Create);
}
