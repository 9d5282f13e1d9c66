#include "game/enemies/spawned/EnemyWakeTrigger.h"
#include "engine/scene/Description.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"

void EnemyWakeTrigger::volumeEntered(Volume&) {
    const Ref<EnemyManager> manager = node().componentAbove<Enemy>()->manager;
    if (manager)
        manager->wake();
}

void EnemyWakeTrigger::describe(Description<EnemyWakeTrigger>& d) { d.plain(); }
