#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/StoneDefendInfo.h"

class EnemyBase;

// Brings in the enemies of a stop that the hero defends: one after the other, at most so many at a time. On
// levels with waves a stop has a number of them, and then he walks on to the next.
class DefendEnemyManager : public Component {
public:
    float interval = 2;            // seconds between two
    int groupIndex = 1;            // of `group`, from 1
    std::vector<Ref<Node>> group;  // below each its places, with an EnemyControl
    Ref<Node> tutorialGroup;       // places of the lesson's enemies; may be null
    std::vector<StoneDefendInfo> stoneInfo;

    void OnStart(int maxCount, int schedule, int totalCount);  // −1: no schedule, no limit
    void CreateTutorialGroup();
    void EnemyTutorialClearAll();
    const std::vector<Ref<EnemyBase>>& GetStoneEnemys();  // valid until the next call
    float GetInterval() const;
    void ResetEnemyPos();
    void UpdateEnemyList();
    void CreateEnemy(int place);
    void CreateAEnemy(Node& place);

    void enabled() override;
    void disabled() override;
    void frameStep(float dt) override;
    static void describe(Description<DefendEnemyManager>& d);

private:
    std::vector<Ref<EnemyBase>> stoneMen;
    Node& places() const { return *group.at(std::size_t(groupIndex - 1)); }
    void endWave();

    std::vector<int> enemyPosArray;  // in this order the places are used
    std::size_t enemyPosIndex = 0;
    std::vector<Ref<EnemyBase>> enemyList;    // alive
    StoneDefendInfo* curStoneInfo = nullptr;  // one of stoneInfo
    bool startGame = false;
    float curTime = 0;
    int maxEnemyCount = 0, createEnemyCount = 0, totalEnemyCount = -1, targetCount = 0;
};
