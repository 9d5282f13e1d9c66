#pragma once
#include "game/core/Callback.h"
#include "game/enemies/Swiped.h"

class ClipPlayer;
class IEnemyCommon;

// The base of road enemies: crow, bomb carrier, plane, flyer, stone man, falling bomb. The pool lends them;
// Reset puts one on its slot, hidden until the hero is near enough, and Recycle gives it back. Whoever
// strikes one asks CheckEnemyDead first. A kind fills in the operations that follow "Of each kind".
class EnemyBase : public Swiped {
public:
    static constexpr int STATE_NONE = 0, STATE_RUN = -1, STATE_HURT = -2, STATE_ATTACK = -3, STATE_DEAD = -4;  // kinds count from 1

    // Set in the template; speeds and distances by the level, too
    std::string runName, hurtName, attackName, deadName;       // clips
    float activeDistance = 500;        // so far ahead of the hero it appears; below 0: it waits behind him
    float moveDistance = 0, attackDistance = 0;
    float backDistance = 0, backDistanceProtected = 0;         // knocked back: against the hero's way, along it
    float actionSpeed = 0, runSpeed = 0;
    float sightOffset = 0;
    bool checkAutoAttack = false;
    Ref<Node> model, normalAttack, blood, sight;       // figure, contact volume, health bar, aim marker
    Ref<ClipPlayer> animation;

    int level = 1, hitpoint = 100, attack = 1;
    int actionType = 0, runType = 0;                   // how it enters and how it runs
    bool isEnemyDead = false, isEnemyRecycle = false;
    bool isBulletTarget = false;
    bool isActiveStop = false;                         // held back until a sequence lets it appear
    CallBack_Void afterHurt, clearEnemyInfo;           // the latter once, when it is given back

    void Reset(Node& place, float playerMoveSpeed, float offset, bool showBlood);
    void SetEnemyAttribute(int hitpoint, int attack, int level);
    void SetEnemyEnumType(int actionType, int runType);
    void SetState(int state, int animationId = 0);
    bool CheckCurrentState(int state) const { return curState == state; }
    bool CheckEnemyDead() const { return isEnemyDead; }
    bool CheckEnemyRecyle() const { return isEnemyRecycle; }
    bool CheckEnemyActive() const { return model && model->active(); }
    void Recycle();                                    // once
    void OnSwipe(bool isLeft, Point place) override;

    // Of each kind
    virtual void OnHurt(bool isLeft) = 0;
    virtual bool OnDead() = 0;                         // true: this call killed it
    virtual bool CheckRunStand() const { return false; }       // it stands

    static IEnemyCommon& enemyCommon();                // what they share of the run
    static void describe(Description<EnemyBase>& d);
protected:
    virtual void Initalization() {}                    // in its first frame, after the first Reset
    virtual bool CheckEnemyVisible() { return true; }  // may appear; starts its first state
    virtual void EnemyLogic(float) {}
    virtual void EnemyReset() {}
    virtual void InitState(int, int) {}
    virtual void StateLogic(int, float) {}
    virtual void AfterDeadState() { Recycle(); }
    virtual bool CheckRecyleEnemy() { return false; }
    int curState = STATE_NONE;
    float curTime = 0;                                 // in this state
};
