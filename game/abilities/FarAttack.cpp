#include "game/abilities/FarAttack.h"
#include "game/run/GameControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"

void FarAttack::Create() {
    const Ref<Node> shot = Templates::current().copy(projectile, *GameControl::self->items, false);
    shot->setWorldPosition(start->worldPosition());
    shot->setWorldTurn(node().worldTurn());
    shot->setActive(true);
}

void FarAttack::describe(Description<FarAttack>& d) {
    FIELDS(d, projectile, start);
    MESSAGES(d, Create);
}
