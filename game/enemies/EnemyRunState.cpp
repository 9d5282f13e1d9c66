#include "game/enemies/EnemyRunState.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/enemies/EnemyCommon.h"

Ref<EnemyRunState> EnemyRunState::self;

void EnemyRunState::created() {
    self = this;
    EnemyBase::RegisterEnemyCommon(node().add<EnemyCommon>());
}
void EnemyRunState::Reset() {
    crowCount = crowDeadCount = stoneBossLevelIndex = 0;
    isFirstJumpEnemyTutorial = false;
}
void EnemyRunState::describe(Description<EnemyRunState>& d) { d.plain(); }
