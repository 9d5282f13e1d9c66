#include "game/enemies/spawned/IceTrigger.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/runner/figure/IceManager.h"

void IceTrigger::volumeEntered(Volume& other) {
    const Ref<Enemy> enemy = other.node().componentAbove<Enemy>();
    if (!enemy || !enemy->manager || enemy->manager->CheckDead())
        return;
    enemy->manager->PlayDead(Random::current().chance(0.5f), false);
    node().componentAbove<IceManager>()->Hit();
    node().destroy();
}

void IceTrigger::describe(Description<IceTrigger>& d) { d.plain(); }
