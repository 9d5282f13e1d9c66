#pragma once
#include "game/enemies/EnemyBase.h"

// What flyer and plane share: they enter rising, sinking or circling, and then fly at the hero, circle or stand.
class FlyingEnemy : public EnemyBase {
public:
    static constexpr int STATE_ACTION = 1;
    std::vector<std::string> actionName;  // clips, by actionType
    float flyUpHeight = 25;               // by so much it rises or sinks
    float radius = 25;                    // of its circle
    static void describe(Description<FlyingEnemy>& d);

protected:
    static constexpr int RISES = 1, SINKS = 2, CIRCLES_BACK = 3, CIRCLES = 4;             // values of actionType
    bool circles() const { return actionType == CIRCLES || actionType == CIRCLES_BACK; }  // until the hero is near

    void EnemyReset() override;
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;
    virtual void afterAction() { SetState(STATE_RUN); }
    void run(float dt);

private:
    void act(float dt);
    void circle(float dt, bool back);
    void aimAnew();  // if a transformation or a rush has begun or ended
    Point centerPos;
    Turn centerRotate;
    float angle = 0, rotateSpeed = 0;  // degrees; a second
    float aimedSpeed = 0;              // the hero's, as it was last aimed for
};
