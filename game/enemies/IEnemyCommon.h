#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"

class EnemyBase;

enum class EnemyPause {
    Act,
    Hold,   // does nothing, its clip runs on
    Freeze  // its clip stands, too
};

// What road enemies need of the run around them.
class IEnemyCommon : public Component {
public:
    virtual void Invisible(Node& enemy) = 0;  // out of play, back to the pool
    virtual Point GetPlayerPosition() = 0;    // of what they attack
    virtual EnemyPause CheckEnemyPause() = 0;
    virtual void SetEnemyTransform(Node& enemy, Node& place) = 0;  // stands there, below the run's enemies
    virtual void AttackPlayer(int lostBlood) = 0;
    virtual bool CheckNormalAttackVisible(EnemyBase& enemy) = 0;  // within the hero's reach
};
