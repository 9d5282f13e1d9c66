#pragma once
#include "engine/scene/Component.h"
#include "game/run/PlayerShift.h"
#include "game/run/Scale.h"
#include "game/track/SideValue.h"

class AirCross;
class AudioSource;
class Chase;
class FarAttack;
class FollowMan;
class GuideSign;
class HitPointEffect;
class ModelControl;
class ObstructTutorial;
class PetCoinManager;
class PetControl;
class PetFailed;
class PlayerAccelerate;
class PlayerAttribute;
class PlayerLife;
class PlayerModel;
class PlayerMoves;
class PlayerNavi;
class CharacterController;
class SchoolBus;
class SkillManager;
class SkillPetChange;
class SplinePath;
class SpringBoss;
class SpringBossMovie;
class StoryManager;
class TutorialManager;
class WaveDefend;
class WingControl;

enum class PlayerState { initing, normal, idle, dead, pause };
enum class Gesture { none, up, down, left, right, click, change, jumpattack, leftattack, rightattack, centerattack };
enum class ChooseRoad { none, left, right };

// The hero of a run. His fixed step is the heart of it: in a fixed order he steps bus and boss, skills,
// goal and countdown, himself and the camera. All else steps itself and asks him.
//
// Rules read and write his public fields; each says who does. His parts are components of his node,
// reached by the references below: those under "his own" are always there, the others may be none.
// Damage comes this way: while he has hit points call OnHurt(n); when none are left after it, Dead(true).
// `PlayerAttribute` counts; `PlayerMoves` has lanes, jump, slide, attack and speed, `PlayerNavi` the same on a
// spline; `PlayerLife` hurt, death, revival and the win; `PlayerModel` his figure, pet and mech; `PlayerTriggers`
// what he touches on the road.
class Player : public Component {
public:
    static Ref<Player> self;

    // Tests that others make in each step
    bool CheckGamePause() const;                   // paused or dead: what moves by itself stands still (see GameConfig::IsGamePause, too)
    bool CheckGamePauseWithoutPlayerDead() const;  // the same, but only the offer to revive counts, not death itself
    bool CheckGameUIPause() const;                 // the screens hold the run, and not for that offer
    bool CheckRealDistance() const;                // he has never been further
    bool CheckWaveDefendMove() const;              // walks from one wave stop to the next
    bool IsSpringBossTutorial() const;
    bool isOnGround() const;
    float GetStandEnemyActiveDis() const;
    Vec3 GetForwardDirection() const { return m_forwardDirection; }

    // Moves
    void SetGestureId(Gesture gesture);  // for his next step; lost while he is dead or paused
    void SetChooseRoad(ChooseRoad side);
    void attack();
    float GetMoveSpeed() const;                        // of the level; while he wins the speed of that
    void SetHandShift(int preRoadIndex, bool isLeft);  // a lane change from that lane; the caller sets `roadIndex`
    void SetReverseShift();                            // turns back the one under way
    void ResetHandShift();                             // ends it at once
    void goToMiddleLane();                             // at once, or when the change under way has ended
    bool ShowShiftAnimation() const { return playerShift.showAnimation; }
    bool CheckShiftFinished() const;                                        // true: he is BUSY jumping, sliding, attacking or flying
    void AdjustPosition();                                                  // onto his lane at once
    void calcMotion();                                                      // counts how far he has come since the last step
    void EnterNavi(bool autoNavi, Ref<SplinePath> spline, float maxShift);  // false: leaves the spline and runs straight on
    void EnterNaviFromAnotherNavi(Ref<SplinePath> spline);

    // Life
    bool OnHurt(int lostBlood);  // true: it cost hit points
    bool OnBusHurt(int lostBlood, bool isDead);
    void Dead(bool isHitWall);  // once a life
    void Revive();
    void SetGameSuccess();
    Point GetEndPosition() const { return reviveTrans; }  // the last checkpoint, on the middle lane

    // Figure
    void SetModel(int index);  // and sets him back for a new run
    void CreatePet(int petIndex, bool nextLevel);
    void ShapeChangedEnd();
    void OnEnterMech();
    void OnOutMech();
    void StartStarEffect();  // he has picked something up
    void StartBigStarEffect();
    PetControl* shownPet() const;                              // none, or it hides
    void SetPlayerPosition(bool isProtectedLevel);             // to the start of the run
    void SetHeadPosition(bool isTouchMode);                    // the point that the camera follows
    void SetCountdown(float seconds) { countdown = seconds; }  // until the level's countdown starts

    void Init();  // all of one run set back: state `pause`
    void Restart();

    // State
    PlayerState m_playerState = PlayerState::initing;
    bool isRestart = false;           // until the opening begins again: nothing hurts him, no trigger counts
    bool isShowFail = false;          // the offer to revive is up
    bool isGameSuccess = false;       // the win was told: he stands still from now on
    bool isLevelFinished = false;     // he has passed the exit door
    bool isShowWinCamera = false;     // the win's clip plays
    bool stopRunInBossLevel = false;  // stands at a defend stop or before a boss
    bool isBossStop = false;          // a boss's scene holds him: no move at all
    bool isWaveCameraMove = false;
    int superSkillStatus = 0;           // 0 none, 1 turns, 2 sweeps the road
    bool isEnemyRoadTouchMode = false;  // a finger sliding over enemies strikes them; swipes do nothing
    float safeTime = 0;                 // seconds for which the road shows its safety after a revival
    float countdown = 0;
    bool hasFlyEnemy = false, hasFlyEnemyStart = false;
    bool isFogMode = false;
    bool needShowHightestEffect = false;  // the first level's movie shows him with his best weapon and wing
    bool isShowSkillCamera = false;
    int curLevel = 1;              // the camera's zone
    int CharacterIndex = 0;        // hero's item − 100
    std::string modelControlInfo;  // the description of his model
    float curTimeScale = 1;
    double preStartTime = 0;  // real time of the last kill that counted for the combo

    // Lanes: 0 left, 1 middle, 2 right
    int roadIndex = 1;
    bool isRoadLocked = false;                // no lane change
    float shiftDistance = Scale::LANE;        // below 0: the last change led to the left
    float totalShiftTime = Scale::LANE_TIME;  // where the model has no clip for it
    PlayerShift playerShift{Scale::LANE_TIME};
    float curShiftDistance = 0;                  // of this step
    float naviShift = 0;                         // sideways from the line he runs on
    ChooseRoad m_chooseRoad = ChooseRoad::none;  // last side swiped, for forks
    Gesture m_gestureId = Gesture::none;

    // Speed
    float m_moveSpeed = 150;  // of the level
    float m_winSpeed = Scale::WIN_SPEED;
    float playTime = 1;       // grows to 1.5 during a run
    float speedMultiple = 1;  // of a speed-up
    float playerSpeed = 0;    // while transformed
    float curSpeed = 0;       // units ahead in this fixed step; 0 while he stands

    // Jump, slide, attack
    float jumpSpeed = Scale::JUMP_SPEED, jumpGravity = Scale::JUMP_GRAVITY;
    bool doingJump = false, doingAttack = false, isJumpGround = false;
    float downLastTime = -1;                     // seconds of slide left; −1: none since the last jump or attack
    bool isFlyAir = false;                       // from a springboard until he has landed
    bool isFlyStop = false;                      // the springboard's flight itself
    bool openAutoAttack = true;                  // taps don't attack; triggers do
    bool openSensor = false;                     // steered by tilting
    float attackDistance = Scale::ATTACK_REACH;  // below 0: reaches behind him
    float enemyVisibleDistance = Scale::ENEMIES_SEEN;
    float standEnemyActiveDis = Scale::ENEMIES_SEEN;
    bool canHit = false;  // no progress in three steps kills him: off wherever he may stand
    bool canRun = true;

    // On a spline
    bool autoNavigation = false;
    Ref<SplinePath> naviSpline;
    float naviMaxShift = 0, naviTime = 0, naviAcceleration = 0.8f, naviJumpHeight = 0;
    bool naviCanJump = true;
    Point naviLookPoint;
    float skill_y = 0;  // height of what he carries along

    // Places
    Vec3 m_forwardDirection{0, 0, 1};
    Point reviveTrans;
    Vec3 initPostion, initProtectedPosition;               // where a run starts; with the bus
    Point initDefendPosition;                              // where he stopped to defend
    Vec3 forestHeadPos{0, 22, 0}, enemyHeadPos{0, 23, 4};  // of the head point; in touch mode
    Vec3 initHeadPos;                                      // the present one of the two
    Vec3 deathForce;

    // His own parts
    Ref<CharacterController> controller;
    Ref<PlayerAttribute> attribute;
    Ref<PlayerMoves> moves;
    Ref<PlayerNavi> navi;
    Ref<PlayerLife> life;
    Ref<PlayerModel> figure;
    Ref<PlayerAccelerate> playerAccelerate;
    Ref<GuideSign> guideSign;
    Ref<ObstructTutorial> obstructTutorial;
    Ref<TutorialManager> tutorialManager;
    Ref<SkillManager> skillManager;
    Ref<WingControl> wingControl;
    Ref<AirCross> airCross;
    Ref<PetFailed> petFailed;
    Ref<PetCoinManager> petCoinManager;
    Ref<SkillPetChange> skillPetChange;

    // Parts that a model, level or scene brings
    Ref<ModelControl> modelControl;
    Ref<PetControl> petControl;
    Ref<FarAttack> farAttack;
    Ref<HitPointEffect> hitPoint;
    Ref<SchoolBus> schoolBus;
    Ref<SpringBoss> springBoss;
    Ref<SpringBossMovie> movie;
    Ref<WaveDefend> waveDefend;
    Ref<Chase> chase;
    Ref<FollowMan> followMan;

    // Nodes
    Ref<Node> m_playerContainer, m_mechContainer;  // hold his figure and the mech
    Ref<Node> curRoleTrans;                        // the figure
    Ref<Node> petPoint, m_headTransform, bloodPoint, shadow;
    Ref<Node> playerCollider;  // his body, tagged "playercollider"
    Ref<Node> bossTarget;      // what bosses aim at while he is transformed
    Ref<Node> winCamera, startRoad, skillCameraObj, bossStone;
    Ref<Node> pickEffect, accelerateEffect, flyEffect, changeEffect, forzenEffect, bigStartEffect, supermanEffect, winEffect;
    Ref<AudioSource> backgroundSound;  // the run's music

    // Fruit instead of coins now and then
    bool ShowFruit = false;
    std::vector<std::string> fruitName;
    SideIntValue fruitRange;
    int fruitCoinCount = 0;

    void created() override;
    void fixedStep(float dt) override;
    static void describe(Description<Player>& d);

private:
    bool openingHolds() const;
    void keepMusic();
    void countSafeTime(float dt);
    void countRun(float dt);
    void move(float dt);
    void follow(float dt);
    void stopWhatRuns();
    Point preLocation;      // at the last count
    int cantMoveCount = 0;  // steps in a row without progress
    float bgSoundVolume = 1;
};
