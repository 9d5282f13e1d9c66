#pragma once
#include "game/enemies/IEnemyCommon.h"

// The implementation of IEnemyCommon for a run.
class EnemyCommon : public IEnemyCommon {
public:
    void Invisible(Node& enemy) override;
    Point GetPlayerPosition() override;
    EnemyPause CheckEnemyPause() override;
    void SetEnemyTransform(Node& enemy, Node& place) override;
    void AttackPlayer(int lostBlood) override;
    bool CheckNormalAttackVisible(EnemyBase& enemy) override;
    static void describe(Description<EnemyCommon>& d);
};
