#pragma once
#include "engine/scene/Component.h"
#include "game/runner/PlayerShift.h"
#include "game/runner/company/AirCrossChase.h"
#include "game/runner/company/ChaseAccelerate.h"

class CharacterController;
class ClipPlayer;

// One phase of the thief's flight. It ends after `duration`, or at the lead `disCritical`; 0 means never.
struct ChaseMode {
    enum ChaseType { Type_Up, Type_Down };  // his lead grows to that distance, or shrinks to it
    ChaseType chaseType = Type_Up;
    float duration = 0, disCritical = 0, speed = 0;
    static void describe(Description<ChaseMode>& d);
};
constexpr const char* namesOf(ChaseMode::ChaseType) { return "up down"; }

// The thief whom the hero chases. He runs ahead on the same lanes, in phases of different speed; markers on the
// road make him jump, slide and change lanes. When the hero overtakes him he is caught.
class Chase : public Component {
public:
    enum State { STATE_NONE, STATE_JUMP, STATE_SLIDE, STATE_ROAD };
    static constexpr const char *ANIMATION_JUMP_NAME = "jump", *ANIMATION_RUN_NAME = "run", *ANIMATION_SLIDE_NAME = "slide";

    int roadIndex = 1;
    float naviShift = 0;  // from the middle of the road
    bool doingJump = false, isFlyStop = false;
    float downLastTime = -1;  // seconds of slide left
    AirCrossChase airCross{*this};
    ChaseAccelerate chaseAccelerate;

    void Init();
    void SetStartPosition();
    void Logic(float dt);  // RunDirector calls it in each fixed step in which he runs

    void ChaseRoadEvent(int lane);  // ignored during a lane change
    void ChaseJumpEvent() { SetState(STATE_JUMP); }
    void ChaseSlideEvent() { SetState(STATE_SLIDE); }
    void SetState(State state);

    void WriteName(std::string_view move, std::string_view clip);  // the clip for "jump", "run" or "slide"
    void SetAnimation(Ref<ClipPlayer> clips) { ani = clips; }
    float PlayAnimation(const std::string& name);  // returns its length
    void PauseAnimation();
    void ResumeAnimation();
    static bool CheckCriticalDistance(const ChaseMode& mode, float distance);
    void frameStep(float dt) override;
    static void describe(Description<Chase>& d);

private:
    void run(float ahead, float dt);
    const ChaseMode& stepPhase(float ahead, float dt);
    void SetShiftDistance(int lane);
    void InitShift();
    void ApplyShift(float dt);
    void ApplyJump(float dt);
    void getCaught();

    // Set in the template
    std::string jumpName = ANIMATION_JUMP_NAME, runName = ANIMATION_RUN_NAME, slideName = ANIMATION_SLIDE_NAME;
    Ref<CharacterController> controller;
    Ref<ClipPlayer> ani;
    Ref<Node> textPoint;       // where the display shows the distance
    std::string caughtEffect;  // from the pool
    float jumpHeight = 19, startDistance = 120, maxDistance = 300;
    float disMultiple = 0.05f;     // from units to the metres shown
    float changeSpeedReduce = 20;  // he is this much slower than a transformed hero
    float modelScale = 0;          // he grows by this much for each unit of his lead
    std::vector<ChaseMode> chaseMode;

    bool startGame = false;
    std::size_t chaseIndex = 0;
    float curChaseTime = 0;
    PlayerShift playerShift;
    int roadCount = 0;  // lane changes still to make
    bool isLeft = false;
    float shiftDelay = 0, curShiftDistance = 0;
    float doingJumpTime = -1;  // a requested jump waits this long for the ground
    float verticalSpeed = 0, gravity = 0;
};
