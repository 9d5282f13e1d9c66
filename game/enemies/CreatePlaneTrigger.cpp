#include "game/enemies/CreatePlaneTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/enemies/BigPlane.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"

void CreatePlaneTrigger::volumeEntered(Volume&) {
    if (used)
        return;
    used = true;
    const Ref<Node> plane = ObjectPool::self->getObject(Constants::BOMBER);
    if (!plane)
        return;
    const Ref<BigPlane> bomber = plane->component<BigPlane>();
    bomber->SetBombRange(*drops);
    plane->setParent(*GameControl::self->items);
    plane->setWorldPosition(node().worldPosition() + node().up() * bomber->height);
    plane->setWorldTurn(node().worldTurn());
    plane->setActive(true);
}
void CreatePlaneTrigger::describe(Description<CreatePlaneTrigger>& d) { d.field("drop", &CreatePlaneTrigger::bombRange); }
