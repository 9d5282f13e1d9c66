#pragma once
#include "game/basics/Scale.h"
#include "game/basics/SideValue.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerShift.h"

class AirCross;
class AudioSource;
class Chase;
class FarAttack;
class FingerTrail;
class GuideSign;
class HitPointEffect;
class ObstructTutorial;
class PetCoinManager;
class PetFailed;
class PlayerAccelerate;
class PlayerModel;
class PlayerNavi;
class PlayerReset;
class CharacterController;
class SkillPetChange;
class SplinePath;
class SpringBossMovie;
class StoryManager;
class TutorialManager;
class WaveDefend;

// The hero of a run. `RunDirector` steps him, his skills, the bus and the boss in a fixed order.
//
// What changes during a run is in PlayerRun, which Init() resets whole. His parts are components of his node,
// reached by the references below: his own are always there, the others may be null.
// `PlayerAttribute` counts; `PlayerMoves` has lanes, jump, slide, attack and speed, `PlayerNavi` the same on a
// spline; `PlayerLife` hurt, death, revival and the win; `PlayerModel` his figure, pet and mech; `PlayerTriggers`
// what he touches on the road; `PlayerView` how the camera sees what he does; `PlayerReset` the start of a new run.
class Player : public Hero {
public:
    static Ref<Player> self;

    // Tests that others make in each step
    bool CheckGameUIPause() const;     // the screens hold the run, and not for that offer
    bool CheckRealDistance() const;    // he has never been further
    bool CheckWaveDefendMove() const;  // walks from one wave stop to the next
    bool IsSpringBossTutorial() const;
    bool isOnGround() const;
    bool CheckSkillStop() const;  // his feet are on the road, also on a spline
    bool ShowFailDialog() const { return isShowFail; }
    bool IsLevelFinished() const { return isLevelFinished; }
    float SafeTime() const { return safeTime; }
    float GetStandEnemyActiveDis() const;
    void SetForwardDirection(float x, float y, float z) { m_forwardDirection = {x, y, z}; }

    // Moves
    void SetGestureId(Gesture gesture);  // for his next step; lost while he is dead or paused
    void SetChooseRoad(ChooseRoad side);
    bool CheckComboAttack(float dt);  // advances the combo clock; true while the last attack is fresh
    void ChangeTouchMode(bool strikes) { isEnemyRoadTouchMode = strikes; }
    bool CheckRoadLocked(int type) const;  // a lane change to the left (1) or right (2) would be refused
    void SetPlayerShiftListener(IPlayerShiftListener* once) { listener = once; }
    float pace() const;                                // his speed now, without speed-ups
    float GetMoveSpeed() const;                        // of the level; while he wins the speed of that
    void SetHandShift(int preRoadIndex, bool isLeft);  // a lane change from that lane; the caller sets `roadIndex`
    void SetReverseShift();                            // turns back the one under way
    void ResetHandShift();                             // ends it at once
    void goToMiddleLane();                             // at once, or when the change under way has ended
    bool ShowShiftAnimation() const { return playerShift.showAnimation; }
    bool isBusy() const;                                                    // jumping, sliding, attacking or flying
    bool CheckShiftFinished() const { return isBusy(); }                    // despite its name, it says that he is busy
    void AdjustPosition();                                                  // onto his lane at once
    void calcMotion();                                                      // counts how far he has come since the last step
    void EnterNavi(bool autoNavi, Ref<SplinePath> spline, float maxShift);  // false: leaves the spline and runs straight on
    void EnterNaviFromAnotherNavi(Ref<SplinePath> spline);
    void NaviReset();

    // Life
    bool OnBusHurt(int lostBlood, bool isDead);
    void FallDead();  // only the sound of a fall
    void Revive();
    void SetGameSuccess();
    Point GetEndPosition() const { return reviveTrans; }  // the last checkpoint, on the middle lane
    Point roadAhead(float distance) const;                // the middle lane so far ahead of him, wherever his road leads
    float besideRoad(Point place) const;                  // to the right of the middle lane there; far aside: on another branch

    // Figure
    void SetModel(int index);  // also sets him back for a new run
    void CreatePet(int petIndex, bool nextLevel);
    void SetModelControlInfo(std::string text) { modelControlInfo = std::move(text); }
    void ShapeChangedEnd();
    void showHimself();  // to the camera that circles a winner: ends what would hide him, such as a shield
    void OnEnterMech();
    void OnOutMech();
    void StartStarEffect();  // he has picked something up
    void StartBigStarEffect();
    void StartForzenEffect();                    // all enemies in sight are gone at once
    void CreateScollEffect(FingerTrail& trail);  // shows the finger's trail, unless he has one
    void DestroyScollEffect();
    PetControl* shownPet() const;                              // null if he has none or it is hidden
    void SetPlayerPosition(bool isProtectedLevel);             // to the start of the run
    void InitPlayerLocation();                                 // back to where this run started
    void SetHeadPosition(bool isTouchMode);                    // the point that the camera follows
    void SetCountdown(float seconds) { countdown = seconds; }  // until the level's countdown starts

    void Init();  // all of one run set back: state `pause`
    void Restart();

    // State that outlasts Init()
    bool needShowHightestEffect = false;  // the first level's movie shows him with his best weapon and wing
    std::string modelControlInfo;         // the description of his model; empty: the model store's is read

    // Set by the scene or the level
    float shiftDistance = Scale::LANE;        // the lane width; negative after a change to the left
    float totalShiftTime = Scale::LANE_TIME;  // where the model has no clip for it
    PlayerShift playerShift{Scale::LANE_TIME};
    float m_moveSpeed = 150;
    float m_winSpeed = Scale::WIN_SPEED;
    float jumpSpeed = Scale::JUMP_SPEED, jumpGravity = Scale::JUMP_GRAVITY;
    bool openAutoAttack = true;                     // taps don't attack; triggers do
    bool openSensor = false;                        // steered by tilting
    float standEnemyActiveDis = Scale::HAZE_START;  // A revival takes away all that show themselves, and the next ones must be near.
    bool canRun = true;
    Ref<SplinePath> naviSpline;

    // Places
    Point reviveTrans;
    Point initLocation;  // where this run started
    Turn initRotation;
    Vec3 initPostion, initProtectedPosition;               // where a run starts; with the bus
    Vec3 forestHeadPos{0, 22, 0}, enemyHeadPos{0, 27, 6};  // of the head point; in touch mode
    Vec3 initHeadPos;                                      // the present one of the two
    Vec3 crashForce, fightForce;  // `deathForce` when something hits him; in touch mode, where the camera is close behind him

    // His own parts
    Ref<CharacterController> controller;
    Ref<PlayerNavi> navi;
    Ref<PlayerModel> figure;
    Ref<PlayerAccelerate> playerAccelerate;
    Ref<GuideSign> guideSign;
    Ref<ObstructTutorial> obstructTutorial;
    Ref<TutorialManager> tutorialManager;
    Ref<AirCross> airCross;
    Ref<PetFailed> petFailed;
    Ref<PetCoinManager> petCoinManager;
    Ref<SkillPetChange> skillPetChange;

    // Parts that a model, level or scene brings
    Ref<FarAttack> farAttack;
    Ref<HitPointEffect> hitPoint;
    Ref<RunBoss> springBoss;  // the boss of the holiday level, for the firecracker
    Ref<SpringBossMovie> movie;
    Ref<WaveDefend> waveDefend;
    Ref<StoryManager> storyManager;
    Ref<Chase> chase;

    // Nodes
    Ref<Node> m_playerContainer, m_mechContainer;  // hold his figure and the mech
    Ref<Node> curRoleTrans;                        // the figure
    Ref<Node> petPoint, m_headTransform, bloodPoint, shadow;
    Ref<Node> playerCollider;  // his body, tagged "playercollider"
    Ref<Node> bossTarget;      // what bosses aim at while he is transformed
    Ref<Node> winCamera, startRoad, skillCameraObj, bossStone;
    Ref<FingerTrail> scollEffect;
    Ref<Node> pickEffect, accelerateEffect, flyEffect, changeEffect, forzenEffect, bigStartEffect, supermanEffect, winEffect;
    Ref<AudioSource> backgroundSound;  // the run's music: that of the land, or `bossSong`
    Ref<AudioSource> bossSong;
    float bgSoundVolume = 1;  // its volume at the start

    // Fruit instead of coins now and then
    bool ShowFruit = false;
    std::vector<std::string> fruitName;
    SideIntValue fruitRange;
    int fruitCoinCount = 0;

    void created() override;
    static void describe(Description<Player>& d);

private:
    Ref<PlayerReset> newRun;
    Point preLocation;  // at the last count
};
