#pragma once
#include "game/runner/fight/Swiped.h"

class ClipPlayer;

// A runner of the tree boss. It comes out of the ground, runs up to the hero and strikes him until it is killed.
class SmallEnemy : public Swiped {
public:
    void OnStart(bool isAction);  // `isAction`: with its entrance clip
    void OnHurt(bool isLeft, Point hitPoint);
    void PlayDeadAsSuperSkill();
    void AttackPlayer();
    void OnSwipe(bool isLeft, Point place) override;
    void fixedStep(float dt) override;
    void disabled() override;
    static void describe(Description<SmallEnemy>& d);

private:
    enum class Phase { Hidden, Rising, Running, Striking, Pausing, Dead };

    Point RandomPosition() const;  // in front of the hero
    void run(float dt);
    void startStrike();
    void strike(float dt);

    // Set in the template
    std::string runName, actionName, attackName, leftHurtName, rightHurtName, dead1Name, dead2Name;
    float runSpeed = 40, delay = 1;    // seconds between two strikes
    float stopsAt = 40;                // ahead of the hero
    int keyFrame = 0, totalFrame = 1;  // of the attack clip: it hits
    int maxHp = 1;
    Ref<ClipPlayer> ani;
    Ref<Node> normalAttack, blood;

    Phase phase = Phase::Hidden;
    Point end;
    float curTime = 0;  // in this phase
    int curHp = 0, power = 1;
    bool hasAttacked = false;
};
