#include "game/run/GameControl.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/track/ObjectPool.h"
#include "game/track/Pooled.h"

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
void GameControl::takeBack() {
    for (const Node& node : enemys->children())
        if (const Ref<EnemyBase> enemy = node.component<EnemyBase>())
            enemy->Recycle();
    for (Node& thing : items->children())
        if (thing.component<Pooled>())
            ObjectPool::self->addObject(thing);
}

void GameControl::describe(Description<GameControl>& d) { CHILDREN(d, enemys, items); }
