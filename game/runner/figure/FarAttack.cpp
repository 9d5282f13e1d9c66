#include "game/runner/figure/FarAttack.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/runner/GameControl.h"

void FarAttack::Create() {
    if (!GameControl::self)  // a figure outside a run
        return;
    const Ref<Node> shot = Templates::current().copy(projectile, *GameControl::self->items, false);
    shot->setWorldPosition(start->worldPosition());
    shot->setWorldTurn(node().worldTurn());
    shot->setActive(true);
}

void FarAttack::describe(Description<FarAttack>& d) {
    FIELDS(d, projectile, start);
    d.message("Launch", &FarAttack::Create);  // a clip's "Create" is for the flash of every blow
}
