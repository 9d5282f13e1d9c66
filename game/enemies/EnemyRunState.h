#pragma once
#include "engine/scene/Component.h"

// What the enemies of one run remember together.
class EnemyRunState : public Component {
public:
    static Ref<EnemyRunState> self;
    int enemyLevel = 1, preEnemyLevel = 1;  // of enemies without a record of their own
    int crowCount = 0, crowDeadCount = 0;   // of the crows' lesson
    int stoneBossLevelIndex = 0;
    bool isFirstJumpEnemyTutorial = false;

    void Reset();  // a run begins
    void created() override;
    static void describe(Description<EnemyRunState>& d);
};
