#pragma once
#include "game/runner/cameras/SkillCamera.h"

struct EnemySquareGroup {
    std::vector<Ref<Node>> group;  // places with an EnemyControl
    static void describe(Description<EnemySquareGroup>& d);
};

// Lets the enemies around a pickup appear group by group, as its close-up goes on.
class EnemySquare : public CloseUpScene {
public:
    std::vector<EnemySquareGroup> enemyGroups;
    float interval = 0;            // seconds between two groups; 0: all at once
    bool isSquenceAppear = false;  // else they appear like all others
    void SetEnemyModel();          // holds them back
    void Logic(float dt) override;
    static void describe(Description<EnemySquare>& d);

private:
    static void hold(const EnemySquareGroup& group, bool held);
    float curTime = 0;
    std::size_t groupIndex = 0;
};
