#pragma once
#include "game/runner/fight/Swiped.h"

// What the hero's weapons, skills and company know of an enemy on the road. `EnemyBase` is all of it.
// Whoever strikes one asks CheckEnemyDead first.
class RoadEnemy : public Swiped {
public:
    Ref<Node> normalAttack, blood;  // contact volume, health bar
    bool isEnemyDead = false, isEnemyRecycle = false;
    bool isBulletTarget = false;

    bool CheckEnemyDead() const { return isEnemyDead; }
    bool CheckEnemyRecyle() const { return isEnemyRecycle; }
    virtual bool CheckEnemyActive() const = 0;
    virtual bool CheckRunStand() const = 0;
    virtual bool isInAction() const = 0;  // what is shown may still wait for the hero
    virtual bool OnDead() = 0;            // true: this call killed it
    virtual void Recycle() = 0;           // once
    static void describe(Description<RoadEnemy>& d);
};
