#pragma once
#include "engine/scene/Node.h"
#include "game/events/rules/QuenthVO.h"

class EnemyBase;
class EnemyControl;

// The holiday boss's minions: a wave brings them one by one, at places in a random order, as strong as the
// activity's table says for the boss's health.
class MinionWave {
public:
    void setUp(const std::vector<BossStepConfig>* rows);  // highest health first
    Ref<Node> enemyGroup;                                 // its children are the places, each with an EnemyControl

    void begin(int bossHp);
    bool isDue(float dt);  // advances the clock; true when the next minion should come
    void CreateAEnemy(int bossHp);
    void forgetDead();
    void recycleAll();

    bool allMade() const { return curEnemyCount >= maxEnemyCount; }
    bool noneMade() const { return curEnemyCount == 0; }
    bool anyAlive() const { return !enemyList.empty(); }
    float between() const { return interval; }
    float length() const { return interval * float(maxEnemyCount - 1); }  // seconds from the first to the last

private:
    Ref<EnemyControl> nextPlace();
    void strengthen(EnemyBase& minion, int bossHp) const;

    std::vector<BossStepConfig> curStepConfig;
    std::vector<Ref<EnemyBase>> enemyList;
    std::vector<Ref<EnemyControl>> places;  // shuffled
    std::size_t enemyPosIndex = 0;
    int curEnemyCount = 0, maxEnemyCount = 0;
    float curEnemyTime = 0, interval = 0;
};
