#pragma once
#include "game/basics/SideValue.h"
#include "game/enemies/WalkingEnemy.h"

// Slow and hard to break. It falls from above, rises from its own rubble, or walks like the others; struck
// down, it bursts. Where the hero stands and defends, its blows hurt him.
class StoneEnemy : public WalkingEnemy {
public:
    static constexpr int STATE_READY = 2, STATE_DEAD_SHATTER = 3;
    std::string readyName;                 // clip
    float flyUpHeight = 60;                // from so high it falls
    Ref<Node> deadMode;                    // its rubble, with a clip of its own
    float deadSpeed = 1;                   // of that clip
    std::vector<KeyFrame> attackKeyFrame;  // the first one counts
    Ref<Node> strikeEffect;                // particles where its fists come down
    void StartCameraTutorial();            // shows its blow to the camera
    void OnHurt(bool isLeft) override;
    bool OnDead() override;
    void AftHurtEvent() { StartRun(); }
    static void describe(Description<StoneEnemy>& d);

protected:
    Entry entry() const override;
    void Initalization() override { SetAfterHurtEvent({this, &StoneEnemy::AftHurtEvent}); }
    void EnemyReset() override;
    void EnemyLogic(float dt) override;
    void FirstState() override;
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;
    void StartAction() override;
    void ActionLogic(float dt) override;
    void AfterDeadState() override;
    void playRun() override;

private:
    void fall(float dt);
    void strike(float dt);
    void scatter(float dt);
    float playRubble(float speed);  // returns the clip's length
    float startFallSpeed = 0, fallAccelerate = 0, fallen = 0;
    float deadTime = 0;
    float attackKeyTime = -1;  // seconds into its blow; −1: not known yet
    bool isCameraTutorial = false;
};
