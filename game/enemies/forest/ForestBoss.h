#pragma once
#include "game/enemies/forest/ForestRecords.h"
#include "game/runner/fight/RunBoss.h"

class ClipPlayer;
class TreeBossOpen;

// The base of the two forest bosses. Both fight in cycles: a warning, a barrage, and then a window in which the
// camera swings in and a finger hurts them. Their hit points count blows, whatever the hero's strength.
class ForestBoss : public RunBoss {
public:
    bool isMove = false;            // it keeps ahead of a running hero; else he stops for it
    bool isAttackTutorial = false;  // an open window waits for the first blow

    virtual void Reset();  // prepares a fight
    void enter();          // its entrance, and then the fight
    void Logic(float dt) final;
    void Restart() final;
    void OnSwipe(bool, Point place) final;
    void OnHurt(Point position);
    void PlayDeadAsSuperSkill();

    bool CheckDead() const override { return hitPoint < 1; }
    bool isOpen() const { return collider->active(); }
    const BossLevel& GetBossLevel() const;
    const StoneAttribute& GetCurStoneAttribute() const;
    static void describe(Description<ForestBoss>& d);

protected:
    virtual void attack(float dt) = 0;
    virtual void warningIsOver() {}    // each but the first
    virtual void offerIsOver() = 0;    // after the first warning, the shield was offered
    virtual bool isSpent() const = 0;  // nothing of its barrage is left
    virtual void windowEnds() = 0;     // from now on it must not be spent
    virtual void windowClosed() = 0;
    virtual void cancelAttack() = 0;  // the hero has died
    virtual void PlayDead();

    void warn();
    int percent() const;                   // of its health
    static int drawn(SideIntValue range);  // both ends included

    Ref<ClipPlayer> ani;
    float timeInterval = 1;  // between two throws or waves
    SideIntValue attackCount;
    float totalItemTime = 0, curWarnTime = 0;
    bool isNeedAttackWarn = false;  // the display announces the next window

private:
    void filmEntrance();
    void beginFight();
    void fight(float dt);
    void WarnAttackLogic(float dt);
    void AttackBossLogic(float dt);
    void setWindow(bool open);
    void showHealth();
    void die();
    void stepDeath(float dt);

    // Set in the template
    std::string standName, hurtName, deadName;
    Ref<Node> collider, relive;  // what a finger hits, and its figure
    Ref<Node> blood;             // its bar, which names its level
    Ref<TreeBossOpen> entrance;
    float warnTime = 1, delay = 3;  // seconds of a warning, and of a window
    std::vector<BossLevel> bossLevel;
    std::vector<StoneAttribute> stoneAttribute;  // by rising percent

    int hitPoint = 0, fullHitPoint = 0;
    float curItemTime = 0, curAttackWarnTime = 0, curDelayTime = 0, curDeadTime = 0;
    bool inFight = false, useProtectItems = false;
    bool isShowFinger = false;  // as soon as the camera has swung in: until then no blow counts
};
