#include "game/runner/GameControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/basics/Pooled.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/fight/RoadEnemy.h"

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
        if (const Ref<RoadEnemy> enemy = node.component<RoadEnemy>())
            enemy->Recycle();
    for (Node& thing : items->children())
        if (thing.component<Pooled>())
            ObjectPool::self->addObject(thing);
}

void GameControl::fixedStep(float dt) {
    if (!GameConfig::IsGamePause())
        time += dt;
}
void GameControl::lateStep(float) { Stage::current().holdsClips = Player::self && Player::self->CheckGameUIPause(); }
void GameControl::removed() { Stage::current().holdsClips = false; }

void GameControl::describe(Description<GameControl>& d) { CHILDREN(d, enemys, items); }
