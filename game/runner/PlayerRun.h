#pragma once
#include "engine/base/Vec.h"
#include "game/basics/Holds.h"

class IPlayerShiftListener;

enum class Gesture { none, up, down, left, right, click, change, jumpattack, leftattack, rightattack, centerattack };
enum class ChooseRoad { none, left, right };
enum class LaneLock { SpeedUp, Signpost, Giant, PetSkill };

// The hero's state during one run. Player::Init() resets the record as a whole, so a field added here can
// never leak into the next run. Settings of the scene or the level belong in Player.
struct PlayerRun {
    // What holds him
    bool isShowFail = false;          // the revival offer is showing
    bool isGameSuccess = false;       // the win has been reported; he stands still from now on
    bool isLevelFinished = false;     // he has passed the exit door
    bool isShowWinCamera = false;     // the win clip is playing
    bool isShowSkillCamera = false;   // the close-up of a pickup is playing
    bool stopRunInBossLevel = false;  // he stands at a defend stop or in front of a boss: see Player::stopToFight
    bool isHeldByStop = false;        // that stop still wants him, also while he runs about as a giant
    bool isBossStop = false;          // a boss's cut scene controls his figure
    bool isWaveCameraMove = false;
    bool isGameTouchClosed = false;  // no swipes and keys: he runs to the door by himself
    float flownPast = 0;             // units until he has left behind all who were in his reach during his flight
    int superSkillStatus = 0;        // 0 none, 1 the camera turns, 2 the blow sweeps the road

    // Modes and timers
    bool isEnemyRoadTouchMode = false;  // a finger sliding over enemies strikes them; swipes do nothing
    bool isFogMode = false;
    bool hasFlyEnemy = false, hasFlyEnemyStart = false;  // he has thrown an enemy into the air
    int curLevel = 1;                                    // the camera zone
    float safeTime = 0;                                  // seconds for which the road shows its safety marks after a revival
    float countdown = 0;                                 // seconds until the level's timer starts
    double preStartTime = 0;                             // real time of the last kill that counted for the combo

    // Lanes: 0 left, 1 middle, 2 right
    int roadIndex = 1;
    Holds<LaneLock> laneLocks;
    bool isRoadLocked() const { return bool(laneLocks); }  // lane changes are refused
    float curShiftDistance = 0;                            // sideways movement in this step
    float naviShift = 0;                                   // sideways offset from the line he runs on
    IPlayerShiftListener* listener = nullptr;              // called once when the lane change ends
    ChooseRoad m_chooseRoad = ChooseRoad::none;            // the last side swiped, for forks
    int turnDirection = 0;                                 // when he is steered by tilting: the turn that a swipe has asked for, -1 left or 1 right
    float turnDelayTime = 0;                               // seconds for which that request still holds
    Gesture m_gestureId = Gesture::none;

    // Speed
    float playTime = 1;       // a factor that grows to 1.5 during a run
    float speedMultiple = 1;  // the factor of a speed-up
    float playerSpeed = 0;    // his speed while transformed
    float curSpeed = 0;       // units covered in this fixed step; 0 while he stands

    // His one vertical motion, which road, springboards and splines hand on to each other. Whichever moves him also
    // tells his controller whether he stands.
    float jumpTime = 0;  // seconds since the take-off of a jump
    Vec3 moveDirection;  // his speed in his own axes: aside (only by tilting), up and ahead

    // Jump, slide, attack
    bool doingJump = false, doingAttack = false, isJumpGround = false;
    float downLastTime = -1;  // seconds of slide left; -1 if he has not slid since the last jump or attack
    float curComboTime = 0;   // seconds since the last attack began, as CheckComboAttack counts them
    bool isFlyAir = false;    // from a springboard until he has landed
    bool isFlyStop = false;   // the springboard flight itself
    bool canHit = false;      // three steps without progress kill him; off wherever he may stand
    int cantMoveCount = 0;    // steps in a row without progress

    // On a spline
    bool autoNavigation = false;
    float naviMaxShift = 0, naviTime = 0, naviAcceleration = 0.8f, naviJumpHeight = 0;
    bool naviCanJump = true;
    Point naviLookPoint;
    float skill_y = 0;  // the height of the level road, for the objects that he carries along

    Vec3 deathForce;           // pushes the figure that falls in his place; a revival clears it
    Point initDefendPosition;  // where he stopped to defend
};
