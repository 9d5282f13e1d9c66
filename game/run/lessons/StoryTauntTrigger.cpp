#include "game/run/lessons/StoryTauntTrigger.h"
#include "engine/scene/Description.h"
#include "game/enemies/bosses/BossManager.h"
#include "game/run/lessons/StoryTauntEnemy.h"
#include "game/runner/Hero.h"

Ref<StoryTauntEnemy> StoryTauntTrigger::enemy() {
    const Ref<Node> node = BossManager::self ? BossManager::self->storyEnemy : Ref<Node>();
    return node ? node->component<StoryTauntEnemy>() : Ref<StoryTauntEnemy>();
}

void StoryTauntTrigger::enabled() {
    if (!Hero::self || !enemy())
        return;
    enemy()->node().setWorldPosition(enemyTrans->worldPosition());
    enemy()->node().setWorldTurn(Turn::about({0, 1, 0}, 180) * enemyTrans->worldTurn());
    enemy()->Reset();
}
void StoryTauntTrigger::disabled() {
    if (enemy() && enemy()->node().active())
        enemy()->leave();
}
void StoryTauntTrigger::volumeEntered(Volume&) {
    if (!enemy())
        return;
    enemy()->node().setWorldTurn(enemyTrans->worldTurn());
    enemy()->StartRun();
}
void StoryTauntTrigger::describe(Description<StoryTauntTrigger>& d) { FIELDS(d, enemyTrans); }
