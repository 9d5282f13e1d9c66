#pragma once
#include "game/runner/PlayerPart.h"
#include "game/runner/PlayerShiftListener.h"
#include "game/runner/RandomRun.h"

// What the hero makes of a gesture in his fixed step: lane, jump, slide, attack; the clip that follows from
// it, and how fast he runs. `Player` holds what others read of it.
class PlayerMoves : public PlayerPart {
public:
    float startAccelerate = 5;  // how quickly he gathers speed in the opening
    int jumps = 0;              // begun so far

    void NormalRun(float dt, float speed);  // one step on the ground or in a jump
    void shiftLanes(float dt);              // lane input, and this step's part of a lane change
    void applyAttack(float dt);
    float forwardSpeed(float dt);    // in the run
    float gatherSpeed(float dt);     // in the opening
    float transformedSpeed() const;  // a giant's, or that of a rush; 0: he is neither
    float runningSpeed() const;      // on his own feet, with his speed-ups
    float steering() const;          // by tilt or keys, in units a second
    void growSpeed(float dt);        // He gets a little faster with every second that he runs.
    void applyDown();
    void applyAnimation(float dt);
    void idleAction(float dt, bool allowed);  // now and then he does something special
    bool wantsJump() const;                   // the gesture asks for one, and nothing forbids it
    void beginJump();
    void fall(float dt);  // one step of his vertical speed, in a jump or without one
    void endJump();
    void attack();

    void SetHandShift(int preRoadIndex, bool isLeft);
    void SetReverseShift();
    void ResetHandShift();
    void goToMiddleLane();
    bool CheckRoadLocked(int tutorialMove) const;
    void Reset();  // for a new run
    static void describe(Description<PlayerMoves>& d);

private:
    bool free() const;  // neither transformed nor rushing: his own moves work
    bool allowed(int tutorialMove) const;
    void changeLane(int by);
    void takeTurnRequest(float dt);
    void applyJump(float dt);
    void applyStandAnimation();

    float doingJumpTime = -1;  // a swipe up shortly before he lands counts
    float attackTime = 0, attackTotalTime = 0;
    float runAccelerate = 0;
    PlayerShiftListener toMiddleLane;
    RandomRun randomRun;
};
