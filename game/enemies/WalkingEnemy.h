#pragma once
#include "game/enemies/EnemyBase.h"

// What crow, bomb carrier and stone man share. They enter in a way of their own, from side to side, in a
// puff of smoke or standing, until the hero is near. Then they run: at him, across the road, away, or stand.
class WalkingEnemy : public EnemyBase {
public:
    static constexpr int STATE_ACTION = 1;
    std::vector<std::string> actionName;  // clips, by actionType
    Ref<Node> actionEffect;               // out of which it appears
    float actionEffectTime = 0.4f;        // seconds
    static void describe(Description<WalkingEnemy>& d);

protected:
    enum class Entry { None, Appear, Drop, Rise, Stand, Left, Right };
    virtual Entry entry() const = 0;  // what its actionType means

    void EnemyReset() override;  // each kind calls it from its own
    void FirstState() override { SetState(actionType == 0 ? STATE_RUN : STATE_ACTION); }
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;
    virtual void StartAction();
    virtual void ActionLogic(float dt);
    void endAction();  // breaks the entrance off and shows the figure
    void playAction();
    void standOpenly();  // without an entrance it is seen from the start
    virtual void playRun() { PlayAnimation(runName); }

private:
    void startRunning();
    void run(float distance);
    bool sweep(float distance, bool left);  // true: it turned
};
