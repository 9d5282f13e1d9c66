#pragma once
#include "engine/scene/Component.h"

class EnemyBase;

// Brings in the enemies of a stop that the hero defends.
class DefendEnemyManager : public Component {
public:
    float interval = 2;                // seconds between two
    int groupIndex = 1;
    void OnStart(int maxCount, int schedule, int totalCount);          // −1: none
    void CreateTutorialGroup();
    void EnemyTutorialClearAll();
    std::vector<Ref<EnemyBase>> GetStoneEnemys() const;
    static void describe(Description<DefendEnemyManager>& d);
};
