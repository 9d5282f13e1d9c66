#pragma once
#include "game/runner/fight/Swiped.h"

class ClipPlayer;
class StoneBoss;

// The base of what the stone boss sends at the hero. It returns to the pool when it has hit, missed or burst.
class BossMissile : public Swiped {
public:
    Ref<StoneBoss> stoneBoss;

    void Dead(bool needSound);  // once; `needSound`: the hero has struck it
    void PlayDeadAsSuperSkill() { Dead(false); }
    void meet(const Node& other);  // the super skill destroys it, and the hero is hit
    void Invisible();
    bool CheckDead() const { return isDead; }
    bool inFlight() const { return moveToPlayer; }
    void OnSwipe(bool, Point) override { Dead(true); }
    void fixedStep(float dt) final;
    void disabled() override { moveToPlayer = false; }  // the pool may take it back in its flight
    static void describe(Description<BossMissile>& d);

protected:
    virtual void fly(float dt) = 0;
    virtual float burst() = 0;  // returns the seconds that this takes

    void takeOff(Point start);
    Point RandomPosition(float seconds) const;  // on the hero, where he will be after that time

    Ref<ClipPlayer> ani;
    Ref<Node> collider;  // from when it is shown, it hits and can be hit
    Point startPosition;
    float curTime = 0;

private:
    void hitHero();

    float deadTime = 0;
    bool moveToPlayer = false, isDead = false;
};
