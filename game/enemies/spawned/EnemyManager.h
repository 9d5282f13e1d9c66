#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/spawned/EnemyFlyNormal.h"

class Enemy;

// From how far the hero wakes a ghoul that waits under the ground.
enum EnemyActionMode { ActionMode_Near, ActionMode_Center, ActionMode_Far };
constexpr const char* namesOf(EnemyActionMode) { return "near center far"; }

// A spawn point. When the hero comes near, it takes an Enemy of one of its kinds from the pool, and has all the
// rules of that enemy until it is recycled. These are the small folk round the forest bosses; the road's other
// enemies derive from EnemyBase. Blows are in EnemyManagerHurt.cpp.
class EnemyManager : public Component {
public:
    Ref<Enemy> enemy;
    EnemyFlyNormal enemyFlyNormal{*this};
    bool isPressed = false;  // the finger is on it
    bool isCanJumpAttack = false;
    bool isFlyNormal = false;                                      // its killing blow has thrown it up
    bool isFlyNormalNotAttack = false, isFlyNormalNotFly = false;  // the hero has reached it, in flight or before
    bool isJumpDead = false;                                       // it vanishes in the air

    void SetNewEnemyLevel(int level);  // it waits again
    void Reset();                      // clears its state
    void ResetOnPlayerRevive();
    void Recycle();                               // the enemy returns to the pool, and the point hides itself
    void SetEnemyIsActive() { isActive = true; }  // it runs
    void wake();                                  // with its entrance, if it has one
    void SetForzenEffect(float time);             // frozen, it stands still and does no harm
    bool IsForzenEffect() const { return frostLeft > 0; }
    bool CheckDead() const { return isDead; }

    void PlayAnimation(const std::string& name);
    float GetAnimationTime(const std::string& name) const;
    void StopAnimation();
    void PlayParticle();  // the point's own
    void StopParticle();

    void OnSwipe(bool isLeft, Point place);    // a jump attack, or else an ordinary blow
    bool OnHurt(bool isLeft, Point hitPoint);  // true: it still stands
    void OnSkillHurt(int lostBlood);
    void PlayDeadAsSuperSkill();
    void PlayDead(bool isNormalDead, bool haveExp);  // on the ground, or after a flight
    void CreateCoin();
    void AttackPlayer();

    // The jump attack: a blow at close range may hold the enemy in the air in slow motion, where each further blow
    // knocks a coin out of it. It dies when its time is up.
    bool StartFlyHurt();
    void OnFlyHurt();
    void StartCameraMove();
    void EndCameraMove();
    bool IsFlyHurt() const { return isFlyHurt; }
    bool CheckFlyDown() const;
    bool CheckEnmeyHurtOnTouch() const;

    void enabled() override;
    void disabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<EnemyManager>& d);

private:
    void spawn();
    void EnemyReset();
    void giveBack();
    void stepAlive(float dt);
    void stepFrost(float dt);
    void stepHop(float dt);
    void stepJumpAttack(float dt);
    void letGo();  // the hero has died in his jump attack
    void stepDead(float dt);
    void startDeadEffect();
    void endJumpDeath();
    int health() const;
    void countKill(bool haveExp);

    // Set in the template
    std::vector<std::string> enemysTag;       // names in the pool
    bool isActionMode = false;                // a ghoul waits under the ground
    std::vector<EnemyActionMode> actionMode;  // one is drawn for it

    int curEnemyLevel = 1;
    std::string animationName;
    Ref<Node> curDeadTrans;
    Point startNormalHurtPos;
    float curDeadTime = 0, frostLeft = 0, curNormalHurtTime = 0, flyStayTime = 0;
    bool isVisible = false, isActive = false, isDead = false, hasAttacked = false;
    bool curActionMode = false, isPlayAction = false, isNormalHurt = false;
    bool isFlyHurt = false, isEnemyHurt = false, isTutorialEnemy = false;
};
