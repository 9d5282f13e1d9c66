#include "game/abilities/FarAttack.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"

void FarAttack::Create() {
    const Ref<Node> shot = Templates::current().copy(projectile, Stage::current().root(), false);
    shot->setWorldPosition(start->worldPosition());
    shot->setWorldTurn(node().worldTurn());
    shot->setActive(true);
}

void FarAttack::describe(Description<FarAttack>& d) {
    d.field("projectile", &FarAttack::projectile).field("start", &FarAttack::start).message("Create", &FarAttack::Create);
}
