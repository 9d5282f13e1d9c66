#pragma once
#include "game/enemies/forest/ForestBoss.h"

class SmallEnemy;

// The forest boss who calls waves of small runners out of the ground. Each later wave may come from more places.
class TreeBoss : public ForestBoss {
public:
    static void ClearEnemy();  // its runners go, as when the hero revives
    void Reset() override;
    void Revive() override { ClearEnemy(); }
    void enabled() override { fighting = this; }
    void disabled() override;
    static void describe(Description<TreeBoss>& d);

private:
    void attack(float dt) override;
    void warningIsOver() override { PlayAttack(); }
    void offerIsOver() override { PlayAttack(); }
    bool isSpent() const override;
    void windowEnds() override;
    void windowClosed() override { curAttackCount = tempAttackCount = drawn(attackCount); }
    void cancelAttack() override { isCreateObject = false; }
    void PlayDead() override;

    void ApplyAttack(float dt);
    void PlayAttack();
    void CreateStonesLogic(float dt);
    void callWave();
    SmallEnemy& idleRunner();

    // Set in the template
    std::vector<BossAttackInfo> attackInfo;  // the first is played
    std::vector<Ref<Node>> start;            // three groups, whose children are the places where runners come up
    std::string runner;                      // from the pool

    static inline Ref<TreeBoss> fighting;
    std::vector<Ref<SmallEnemy>> smallShigui;     // kept for its later fights
    int curAttackCount = 0, tempAttackCount = 0;  // of this cycle: left, and in all. The first is only the warning
    int attackTimer = 0;                          // waves since its attack clip
    float curTime = 0, untilWave = 0;
    bool isCreateObject = false;  // a wave is about to come
};
