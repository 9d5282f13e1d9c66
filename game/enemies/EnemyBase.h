#pragma once
#include "engine/sound/Sounds.h"
#include "game/core/Callback.h"
#include "game/runner/fight/RoadEnemy.h"

class ClipPlayer;
class IEnemyCommon;
class Model;

// The base of road enemies: crow, bomb carrier, plane, flyer, stone man, falling bomb. The pool lends them;
// Reset puts one on its slot, where most kinds are hidden until the hero is near enough, and Recycle gives it back.
// A kind overrides the methods that follow "Of each kind".
class EnemyBase : public RoadEnemy {
public:
    static constexpr int STATE_NONE = 0, STATE_RUN = -1, STATE_HURT = -2, STATE_ATTACK = -3, STATE_DEAD = -4;  // kinds count from 1

    // Set in the template; speeds and distances by the level, too
    std::string runName, hurtName, attackName, deadName;  // clips
    float activeDistance = 500;                           // it appears this far ahead of the hero; below 0 it waits behind him
    float moveDistance = 0, attackDistance = 0;
    float backDistance = 0, backDistanceProtected = 0;  // of a knock-back: facing the hero, and running the same way as he
    float actionSpeed = 0, runSpeed = 0;
    float sightOffset = 0;
    bool checkAutoAttack = false;
    Ref<Node> model, sight;  // figure, aim marker
    Ref<ClipPlayer> animation;
    std::string deadEffect;  // from the pool
    SoundClip deadSound;
    float throwSpeed = 0, throwHeight = 14;  // a dead one flies off ahead of the hero: units a second, and how high

    int level = 1, hitpoint = 100, attack = 1;
    int actionType = 0, runType = 0;          // how it enters and how it runs
    bool isActiveStop = false;                // see holdBack
    CallBack_Void afterHurt, clearEnemyInfo;  // the latter is called once, by Recycle

    void Reset(Node& place, float playerMoveSpeed, float offset, bool showBlood);
    void SetEnemyAttribute(int hitpoint, int attack, int level);
    void SetEnemyEnumType(int actionType, int runType);
    void holdBack(bool held);  // It is hidden and does nothing until a sequence lets it appear.
    void SetAfterHurtEvent(CallBack_Void event) { afterHurt = std::move(event); }
    void SetState(int state, int animationId = 0);
    void AttackPlayer();
    void StopAnimation();
    void PauseCurrentAnimation();                                           // only a clip that plays at speed 1
    void ResumeCurrentAnimation();                                          // only a frozen one
    virtual bool CheckEnemyHurt() const { return curState == STATE_HURT; }  // while it staggers, no blow counts
    bool CheckCurrentState(int state) const { return curState == state; }
    bool CheckEnemyActive() const override { return model && model->active(); }
    float ahead() const;                                                     // its distance ahead of playerTrans
    bool hasSetOut() const { return isEnemyVisible || ahead() <= shownAt; }  // the hero has come near enough for it to move
    bool isInAction() const override { return CheckEnemyActive() && hasSetOut(); }
    void Recycle() override;
    void OnSwipe(bool isLeft, Point place) override;
    bool isWorthABlow() const override { return !CheckEnemyHurt(); }

    // Of each kind
    virtual void OnHurt(bool isLeft) = 0;
    bool CheckRunStand() const override { return runType == STANDS; }

    static void RegisterEnemyCommon(Ref<IEnemyCommon> services);  // the pool installs them when it is created
    static IEnemyCommon& enemyCommon();
    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<EnemyBase>& d);

protected:
    // Values of runType
    static constexpr int MEETS = 0;                          // It heads for where it will meet its target.
    static constexpr int SWEEPS_LEFT = 1, SWEEPS_RIGHT = 2;  // from side to side; what flies circles instead
    static constexpr int COMES = 3, FLEES = 4;               // along the road, towards the hero or away from him
    static constexpr int STANDS = 5;
    bool sweeps() const { return runType == SWEEPS_LEFT || runType == SWEEPS_RIGHT; }

    static constexpr float BACK_WHERE_HERO_STANDS = 50;  // backDistance
    virtual void Initalization() {}                      // once, before it is shown for the first time
    virtual bool CheckEnemyVisible();                    // may appear; starts its first state
    void appear();                                       // calls FirstState, once
    virtual void FirstState() {}
    virtual void EnemyLogic(float) {}
    virtual void EnemyReset() {}
    virtual void InitState(int, int) {}
    virtual void StateLogic(int, float) {}
    virtual void AfterDeadState() { Recycle(); }
    virtual bool CheckRecyleEnemy();  // it was passed; alive, it counts as missed

    // For the kinds
    float PlayAnimation(const std::string& name, bool stop = false);    // returns the clip's length
    void SetColliderPoint(Node& target, float delay, float moveSpeed);  // heads for where the target will be; a moveSpeed of −1 is playerMoveSpeed
    void StartRun();                                                    // STATE_RUN, towards a meeting point where it ran from side to side
    void resetBlood();
    bool takeHit(int kind);           // by the hero's finger; returns whether it survives
    void takeLastHit(int kind);       // the same, where one blow is enough
    void countStroke();               // the combo, sound and flash of a blow
    void die();                       // sound, effect and loot
    float explode(Ref<Node> effect);  // the effect replaces the figure; returns its seconds
    // The blow that killed it drives its figure or rubble out of the hero's way. `share` of the flight is over, from 0 to 1.
    void flyOff(Node& remains, float share, float dt);
    void face(Vec3 direction);
    void head(Vec3 direction) {
        m_forwardDirection = direction;
        face(direction);
    }
    void advance(float distance) { node().move(m_forwardDirection * distance); }
    Vec3 towardsHero() const;  // back along the road
    bool heroStands() const;   // on this level he stops to fight
    bool standsOnWaveLevel() const;

    int curState = STATE_NONE;
    float curTime = 0;        // in this state
    float animationTime = 0;  // of the clip started last
    Ref<Node> playerTrans;    // its target: the hero, his companion or the escort bus
    Vec3 m_forwardDirection{0, 0, 1};
    bool openNormalAttack = false;  // its contact volume is on while it is within the hero's reach
    bool isModelInvisibleLocked = false;
    bool isEnemyVisible = false;  // it has set out: before, it can neither strike nor be struck
    bool showBlood = false;
    float offset_x = 0;         // to the left of the road's middle: the places on a road face the hero
    float playerMoveSpeed = 0;  // the hero's at its Reset
private:
    // How a blow throws it off, for as long as its clip lasts.
    struct Throw {
        float ahead = 0, aside = 0;  // units a second; aside is over the kerb on its own side
        float height = 0;
        float turns = 0;  // head over heels
    };
    static const Throw BY_GIANT;
    static Ref<IEnemyCommon> common;

    void changeClipSpeed(float from, float to);
    void ApplyState(float dt);
    void ApplyHurt(float dt);
    void ApplyDead(float dt);
    void startHurt();
    void fitToView();
    bool comesFromBehind() const { return activeDistance < 0; }
    void fly(const Throw& thrown, Node& body, float share, float dt);
    void followReach();
    void attackByItself();
    bool facesWithHero() const;
    Vec3 initSightPos;
    float bloodHeight = 0;
    float m_StartSpeed = 0, m_Accelerate = 0;  // knocked back
    float shownAt = 0;                         // activeDistance, or the hero's distance for standing enemies
    Ref<Model> look;
    bool struckByGiant = false;
    float flash = 0;    // turns its figure white after a blow, from 1 to 0
    float emerged = 0;  // since it has shown itself, from 0 to 1
};
