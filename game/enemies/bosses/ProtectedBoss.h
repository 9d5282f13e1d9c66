#pragma once
#include "game/basics/LevelAttribute.h"
#include "game/basics/SideValue.h"
#include "game/runner/fight/RunBoss.h"

class ClipPlayer;

struct BossHurtEvent;

// The giant who drops onto the escort bus and hammers on it. While he winds up, enough slides across him land
// one hit and break off his attack; slides wear off again when the finger rests.
class ProtectedBoss : public RunBoss {
public:
    enum State { STATE_NONE, STATE_ACTION, STATE_READY, STATE_ATTACK_1, STATE_ATTACK_2, STATE_HURT, STATE_DEAD };  // he winds up in 1, strikes in 2

    void SetAttribute(int hitPoints, int blow);  // the latter is what the bus loses
    void Initalization();
    void mount(const LevelEnemyAttribute& record) override { SetAttribute(record.hitpoint, record.attack); }
    void dropIn() override { Initalization(); }
    void Reset();
    void Logic(float dt) override;
    void Restart() override { Reset(); }
    void OnSwipe(bool isLeft, Point place) override;
    void OnSkillHurt() override;
    State state() const { return curState; }
    int slides() const { return curSlideCount; }
    void created() override;
    static void describe(Description<ProtectedBoss>& d);

private:
    void SetState(State state);
    void fall(float dt);
    void windUp(float dt);
    void strike();
    void stepDeath();
    void OnBossHurt(BossHurtEvent& event);
    void showBar() const;
    bool reached(const KeyFrame& moment) const;  // of the attack clip

    // Set in the template
    std::string actionName, readyName, attackName, hurtName, deadName;
    float fallHeight = 100, fallTime = 1;
    float attackSpeed = 1;                     // of the clip while he winds up
    int slideCount = 3;                        // for one hit
    float slideInterval = 1, backTime = 0.5f;  // seconds until slides begin to wear off, and for each of them
    int skillAddition = 0;
    KeyFrame slideKeyFrame, keyFrame, attackPlayer;  // he can be struck; no longer; the bus is hit
    Ref<Node> normalAttack, livingModel, deadModel, hitEffect;
    Ref<ClipPlayer> ani, deadAni;

    State curState = STATE_NONE;
    int maxHp = 1, curHp = 0, attack = 1, curSlideCount = 0;
    float curTime = 0, untilWear = 0;
    bool isAttackPlayer = false;
};
