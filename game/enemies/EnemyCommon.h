#pragma once
#include "game/enemies/IEnemyCommon.h"

// What road enemies share of a run: whom they hurt, when they stand still, where they go back to.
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
