#include "game/run/GameControl.h"
#include "engine/scene/Description.h"
#include "game/track/ObjectPool.h"

Ref<GameControl> GameControl::self;

Ref<Node> GameControl::lay(std::string_view name, Point place, Turn turn) {
    const Ref<Node> thing = ObjectPool::self ? ObjectPool::self->getObject(name) : Ref<Node>();
    if (!thing)
        return {};
    thing->setParent(*self->items);
    thing->setWorldPosition(place);
    thing->setWorldTurn(turn);
    return thing;
}
void GameControl::describe(Description<GameControl>& d) { CHILDREN(d, enemys, items); }
