#pragma once
#include "game/enemies/FlyingEnemy.h"

// A flyer: takes aim in the air, dives at the hero, and falls to shards.
class FlyEnemy : public FlyingEnemy {
public:
    static constexpr int STATE_READY = 2, STATE_START = 3, STATE_DEAD_SHATTER = 4;
    std::string readyName, startName;  // clips
    Ref<Node> deadMode;                // its shards, with a clip of their own
    void OnHurt(bool isLeft) override;
    bool OnDead() override;
    void AftHurtEvent();
    static void describe(Description<FlyEnemy>& d);

protected:
    void Initalization() override { SetAfterHurtEvent({this, &FlyEnemy::AftHurtEvent}); }
    void EnemyReset() override;
    void FirstState() override;
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;
    void afterAction() override;
    void AfterDeadState() override { SetState(STATE_DEAD_SHATTER); }

private:
    void takeAim();
    void openAndRun();
    float deadTime = 0;
    float templateBack = -1;  // backDistance of the template; −1: not read yet
};
