#pragma once
#include "game/enemies/WalkingEnemy.h"

// Carries a powder keg at the hero and leaps when it is near. One blow throws it back, and it blows up.
class BombEnemy : public WalkingEnemy {
public:
    static constexpr int STATE_BOMB = 2;
    Ref<Node> bombEffect;  // its explosion
    float gravity = -200;  // of its leap
    void OnHurt(bool isLeft) override;
    bool OnDead() override;
    void AftHurtEvent() { SetState(STATE_BOMB); }
    static void describe(Description<BombEnemy>& d);

protected:
    Entry entry() const override;
    void Initalization() override { SetAfterHurtEvent({this, &BombEnemy::AftHurtEvent}); }
    void EnemyReset() override;
    void EnemyLogic(float dt) override;
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;
    void AfterDeadState() override {}

private:
    void leap(float dt);
    float startSpeed = 0, height = 0, maxDuration = 0;
    bool isAttack = false;  // it has leapt
};
