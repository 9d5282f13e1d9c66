#pragma once
#include "game/enemies/FlyingEnemy.h"

// One blow brings it down: it bursts in the air.
class PlaneEnemy : public FlyingEnemy {
public:
    static constexpr int STATE_BOMB = 2;
    Ref<Node> bombEffect;  // its explosion
    void OnHurt(bool isLeft) override;
    bool OnDead() override;
    static void describe(Description<PlaneEnemy>& d);

protected:
    void EnemyReset() override;
    void FirstState() override { SetState(actionType == 0 ? STATE_RUN : STATE_ACTION); }
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;

private:
    float maxDuration = 0;
};
