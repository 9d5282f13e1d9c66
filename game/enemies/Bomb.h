#pragma once
#include "game/enemies/EnemyBase.h"

// A bomb that drops onto the road when the hero comes near, and lies there. Striking it is a mistake: it
// hurts him and blows up.
class Bomb : public EnemyBase {
public:
    static constexpr int STATE_ACTION = 1, STATE_EFFECT = 2;
    float totalTime = 0.8f, fallHeight = 80;  // of its fall
    std::string fallName;                     // clip
    Ref<Node> bombEffect;                     // its explosion
    Ref<Node> mark;                           // on the road, while it falls
    void OnHurt(bool isLeft) override;
    bool OnDead() override;
    bool isWorthABlow() const override { return false; }
    bool CheckRunStand() const override { return false; }
    static void describe(Description<Bomb>& d);

protected:
    void EnemyReset() override;
    bool CheckEnemyVisible() override;
    void FirstState() override { SetState(STATE_ACTION); }
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;
    void AfterDeadState() override {}
    bool CheckRecyleEnemy() override;

private:
    void fall(float dt);
    void setHeight(float above);
    float startSpeed = 0, gravity = 0, height = 0, deadTime = 0;
};
