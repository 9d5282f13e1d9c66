#include "game/enemies/spawned/FlyFallTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"

void FlyFallTrigger::volumeEntered(Volume& other) {
    const Ref<EnemyManager> manager = node().componentAbove<Enemy>()->manager;
    if (manager && !manager->CheckDead() && other.node().name == Constants::NAME_PLAYER)
        (manager->isFlyNormal ? manager->isFlyNormalNotAttack : manager->isFlyNormalNotFly) = true;
}

void FlyFallTrigger::describe(Description<FlyFallTrigger>& d) { d.plain(); }
