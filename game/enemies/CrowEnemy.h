#pragma once
#include "game/enemies/WalkingEnemy.h"

// Comes running and leaps at the hero. Struck, it runs on at once or stands dizzy for a while. The first
// nine of a player's first run with crows wait in the air until he strikes them: the lesson.
class CrowEnemy : public WalkingEnemy {
public:
    static constexpr int STATE_HURTSTAND = 2, STATE_ATTACKREADY = 3, STATE_FLYATTACK = 4, STATE_TUTORIAL = 5;
    std::string hurt1Name, hurt2Name, hurtStandName, attackReadyName, flyAttackName;  // clips
    float gravity = -200, deadGravity = -300;                                         // of its leap; of its fall when it dies there
    float bloodTime = 0.2f;                                                           // seconds after death until the bar hides
    void OnHurt(bool isLeft) override;
    bool OnDead() override;
    bool CheckEnemyHurt() const override { return curState == STATE_HURT || curState == STATE_HURTSTAND; }
    void AftHurtEvent();
    static bool holdsHero();  // he stands in the lesson, whose crows die only by his finger
    void disabled() override;
    static void describe(Description<CrowEnemy>& d);

protected:
    Entry entry() const override;
    void Initalization() override { SetAfterHurtEvent({this, &CrowEnemy::AftHurtEvent}); }
    void EnemyReset() override;
    void EnemyLogic(float dt) override;
    void InitState(int state, int animationId) override;
    void StateLogic(int state, float dt) override;

private:
    void chooseLesson();
    void fallBack(float dt);
    bool reached() const;  // near enough for its leap
    void leap(float dt);
    void endLeap();
    bool beginLesson();  // false: not now
    void endLesson();    // of one killed crow
    static bool anotherWaits();
    static void letHeroRun();

    float curJumpHeight = 0, startSpeed = 0, flySpeed = 0, crowAttackDis = 0;
    bool isAttackReady = false, checkNormalAttack = false, hasCrowTutorial = false;
};
