#include "game/enemies/EnemyRunState.h"
#include "engine/scene/Description.h"

Ref<EnemyRunState> EnemyRunState::self;
void EnemyRunState::Reset() {
    crowCount = crowDeadCount = stoneBossLevelIndex = 0;
    isFirstJumpEnemyTutorial = false;
}
void EnemyRunState::describe(Description<EnemyRunState>& d) { d.plain(); }
