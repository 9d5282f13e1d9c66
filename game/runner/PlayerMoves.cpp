#include "game/runner/PlayerMoves.h"
#include "engine/app/Input.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "engine/world/CharacterController.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GiantSteps.h"
#include "game/runner/GuideSign.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerLife.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include <cmath>
#include <utility>

static constexpr float JUMP_BUFFER = 0.1f;                   // seconds for which a swipe up waits for the ground
static constexpr float TURN_RATE = 10;                       // share of the way to where he looks, a second
static constexpr float GROWTH = 0.001f, MOST_GROWTH = 1.5f;  // of his speed: a tenth of a percent a second
static constexpr float ZONE_3_BONUS = 20;
static constexpr float TURN_REQUEST_TIME = 1;
static constexpr float TILT_SPEED = 400, MOST_TILT = 0.2f;

static bool transformed() { return ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED); }

bool PlayerMoves::free() const { return !transformed() && !hero().wingControl->CheckWingType(WING_RUSH); }
bool PlayerMoves::allowed(int tutorialMove) const { return hero().obstructTutorial->IsCurrentType(tutorialMove); }

void PlayerMoves::Reset() {
    doingJumpTime = -1;
    runAccelerate = 0;
    randomRun.Reset();
}

// --- Lanes ---

void PlayerMoves::shiftLanes(float dt) {
    Player& h = hero();
    if (!h.playerShift.showAnimation) {
        const Gesture gesture = h.m_gestureId;
        if (gesture == Gesture::left || gesture == Gesture::right) {
            h.m_gestureId = Gesture::none;
            changeLane(gesture == Gesture::left ? -1 : 1);
        }
    }
    if (h.playerShift.showAnimation) {
        h.playerShift.Step(dt);
        h.curShiftDistance = h.playerShift.deltaDistance;
        if (!h.modelControl->isPlaying() && !h.isFlyAir && !h.isBossStop)
            h.modelControl->playRun();
        return;
    }
    if (h.listener)
        std::exchange(h.listener, nullptr)->callback();
    if (h.curShiftDistance != 0) {
        h.AdjustPosition();
        h.curShiftDistance = 0;
    }
}

void PlayerMoves::changeLane(int by) {
    Player& h = hero();
    const int lane = h.roadIndex, next = lane + by;
    if (next < 0 || next > 2 || CheckRoadLocked(by < 0 ? ObstructTutorial::TYPE_LEFT : ObstructTutorial::TYPE_RIGHT))
        return;
    h.roadIndex = next;
    SetHandShift(lane, by < 0);
    if (PetControl* pet = h.shownPet())
        by < 0 ? pet->PlayLeft() : pet->PlayRight();
}

// On protected roads the lesson alone decides.
bool PlayerMoves::CheckRoadLocked(int tutorialMove) const { return RunRoad::self->isPlayerProtect ? !allowed(tutorialMove) : hero().isRoadLocked(); }

void PlayerMoves::SetHandShift(int preRoadIndex, bool isLeft) {
    Player& h = hero();
    h.shiftDistance = isLeft ? -std::abs(h.shiftDistance) : std::abs(h.shiftDistance);
    ModelControl& model = *h.modelControl;
    const float time = model.HasJumpShift() ? model.PlayShift(isLeft, !h.isBusy()) : h.totalShiftTime;
    h.playerShift.StartShift(h.shiftDistance, time, preRoadIndex, 0);
    h.obstructTutorial->Reset();
}

void PlayerMoves::SetReverseShift() {
    Player& h = hero();
    PlayerShift& shift = h.playerShift;
    if (!shift.showAnimation || shift.reversed())
        return;
    const float back = dot(h.node().right(), shift.initPlayerPos - h.node().worldPosition());
    h.roadIndex = shift.preRoadIndex;
    h.naviShift -= shift.preDistance + back;
    shift.runBack(back);
}

void PlayerMoves::ResetHandShift() {
    hero().playerShift.Stop();
    hero().curShiftDistance = 0;
    hero().listener = nullptr;
}

void PlayerMoves::goToMiddleLane() {
    Player& h = hero();
    const int lane = h.roadIndex;
    h.roadIndex = 1;
    if (lane == 1)
        return;
    toMiddleLane.isLeft = lane == 2;
    if (h.playerShift.showAnimation)
        h.SetPlayerShiftListener(&toMiddleLane);
    else
        SetHandShift(lane, lane == 2);
}

// --- On the ground ---

void PlayerMoves::NormalRun(float dt, float speed) {
    Player& h = hero();
    h.moveDirection.z = speed;
    if (h.controller->grounded()) {
        if (h.doingJump)
            endJump();
        h.moveDirection.y = 0;
        h.node().turnTo(mix(h.node().localTurn(), Turn::towards(h.m_forwardDirection), min(TURN_RATE * dt, 1.0f)));
    }
    if (h.openSensor)
        takeTurnRequest(dt);
    applyJump(dt);
    applyAttack(dt);
    if (h.openSensor)
        h.moveDirection.x = steering();
    else {
        shiftLanes(dt);
        h.naviShift += h.curShiftDistance;
    }
    applyDown();
    applyAnimation(dt);

    const Placement& axes = h.node().placement();
    h.curSpeed = h.moveDirection.z * dt;
    if (!h.canRun)
        return;
    h.calcMotion();
    h.controller->move(axes.direction(h.moveDirection) * dt + axes.x * h.curShiftDistance);
}

// Without lanes, a swipe to the side is a request to turn.
void PlayerMoves::takeTurnRequest(float dt) {
    Player& h = hero();
    if (h.m_gestureId == Gesture::left || h.m_gestureId == Gesture::right) {
        h.turnDirection = std::exchange(h.m_gestureId, Gesture::none) == Gesture::left ? -1 : 1;
        h.turnDelayTime = TURN_REQUEST_TIME;
    } else if (h.turnDirection != 0 && (h.turnDelayTime -= dt) <= 0)
        h.turnDirection = 0;
}
// By tilting the device or holding a key, in units a second.
float PlayerMoves::steering() const {
    const Input& input = Input::current();
    const float keys = float(input.held(Key::Right) || input.held(Key::D)) - float(input.held(Key::Left) || input.held(Key::A));
    return (clamp(input.tilt().x, -MOST_TILT, MOST_TILT) + clamp(keys, -MOST_TILT, MOST_TILT)) * TILT_SPEED;
}

// --- Speed ---

float PlayerMoves::gatherSpeed(float dt) {
    runAccelerate = mix(runAccelerate, 1, min(dt * startAccelerate, 1.0f));
    return runAccelerate * hero().m_moveSpeed;
}

float PlayerMoves::transformedSpeed() const {
    return hero().wingControl->CheckWingType(WING_RUSH) ? hero().wingControl->rushSpeed : transformed() ? hero().playerSpeed : 0;
}
float PlayerMoves::runningSpeed() const {
    const Player& h = hero();
    return h.GetMoveSpeed() * (h.playTime + h.speedMultiple - 1) + (h.curLevel == 3 ? ZONE_3_BONUS : 0);
}
void PlayerMoves::growSpeed(float dt) { hero().playTime = clamp(hero().playTime + GROWTH * dt, 1.0f, MOST_GROWTH); }
float PlayerMoves::forwardSpeed(float dt) {
    Player& h = hero();
    if (h.wingControl->CheckWingType(WING_RUSH))
        return h.wingControl->rushSpeed;
    const bool cameraWaits = smoothfollow::self && smoothfollow::self->isPauseCamera();
    if (h.stopRunInBossLevel || (cameraWaits && !level().IsDefendLevelAll() && !level().IsSpringBossLevel()))
        return 0;
    if (h.guideSign->CheckEffect() || h.isShowWinCamera || h.isLevelFinished || h.skillManager->waitPlaySkill)
        return 0;
    if (transformed())
        return h.playerSpeed;
    if (h.obstructTutorial->CheckSlowDown())
        return h.obstructTutorial->GetSpeed(dt);
    const float speed = runningSpeed();
    if (!level().hasBus() && !level().IsChastLevel())
        growSpeed(dt);
    return speed;
}

// --- Jump, slide, attack ---

bool PlayerMoves::wantsJump() const {
    const Player& h = hero();
    return h.m_gestureId == Gesture::up && !h.playerAccelerate->CheckEffect() && !h.isFlyAir && !h.isBossStop;
}

void PlayerMoves::applyJump(float dt) {
    Player& h = hero();
    if (wantsJump() && allowed(ObstructTutorial::TYPE_UP) && free()) {
        doingJumpTime = JUMP_BUFFER;
        h.obstructTutorial->Reset();
    }
    if (h.controller->grounded() && doingJumpTime > 0) {
        h.m_gestureId = Gesture::none;
        doingJumpTime = -1;
        beginJump();
    }
    if (doingJumpTime > 0)
        doingJumpTime -= dt;
    fall(dt);
}

void PlayerMoves::beginJump() {
    Player& h = hero();
    if (!h.skillManager->IsPlayingSkill())
        h.modelControl->StopParticles();
    if (PetControl* pet = h.shownPet())
        pet->PlayJump();
    h.doingJump = true;
    ++jumps;
    h.jumpTime = 0;
    h.doingAttack = false;
    h.downLastTime = -1;
    h.modelControl->StopPlay();
}

void PlayerMoves::fall(float dt) {
    Player& h = hero();
    if (h.doingJump) {
        h.jumpTime += dt;
        h.moveDirection.y = h.jumpSpeed + h.jumpTime * h.jumpGravity;
    } else
        h.moveDirection.y = h.controller->grounded() ? 0 : h.moveDirection.y + h.jumpGravity * dt;
}

void PlayerMoves::endJump() {
    Player& h = hero();
    h.doingJump = false;
    if (h.downLastTime != -1)
        return;
    h.isJumpGround = true;
    h.modelControl->PlayJumpGround();
}

void PlayerMoves::applyDown() {
    Player& h = hero();
    if (h.m_gestureId != Gesture::down || h.downLastTime > 0 || h.isFlyAir || h.isBossStop || !free() || !allowed(ObstructTutorial::TYPE_DOWN))
        return;
    h.m_gestureId = Gesture::none;
    h.modelControl->playSlide();
    h.downLastTime = h.modelControl->slideLength();
    if (PetControl* pet = h.shownPet())
        pet->PlaySlide();
    h.obstructTutorial->Reset();
}

void PlayerMoves::attack() {
    Player& h = hero();
    if (const Ref<GiantSteps> giant = node().component<GiantSteps>(); giant && transformed())
        giant->strike();
    if (h.doingAttack || !free())
        return;
    ModelControl& model = *h.modelControl;
    model.AttackSound();
    h.doingAttack = true;
    h.curComboTime = attackTime = 0;
    attackTotalTime = model.length(model.of(model.attackName));
    h.downLastTime = -1;
    model.StopPlay();
}

void PlayerMoves::applyAttack(float dt) {
    Player& h = hero();
    const Gesture gesture = h.m_gestureId;
    if (!h.openAutoAttack
        && (gesture == Gesture::click || gesture == Gesture::leftattack || gesture == Gesture::rightattack || gesture == Gesture::centerattack))
        attack();
    if (h.doingAttack) {
        attackTime += dt;
        h.doingAttack = attackTime < attackTotalTime;
    }
}

// --- Clips ---

void PlayerMoves::applyAnimation(float dt) {
    Player& h = hero();
    ModelControl& model = *h.modelControl;
    if (h.isShowWinCamera) {
        if (!model.isPlaying(model.winName))
            h.SetGameSuccess();
        return;
    }
    if (h.isShowSkillCamera || h.isBossStop)
        return;
    if (h.isFlyAir) {
        if (model.isPlaying(model.flyGroundName))
            return;
        h.isFlyAir = false;
    }
    if (h.stopRunInBossLevel || (smoothfollow::self && smoothfollow::self->isForestBoss))
        return applyStandAnimation();
    if (!free())
        return;
    if (h.playerAccelerate->CheckEffect())
        return model.PlaySpeedUp();
    if (h.downLastTime > 0) {
        h.downLastTime -= dt;
        if (!model.isPlaying())
            model.playRun();
        return;
    }
    if (h.doingAttack)
        return model.PlayAttack();
    if (h.doingJump)
        return model.playJump();
    if (h.isJumpGround) {
        if (model.isPlaying())
            return;
        h.isJumpGround = false;
    } else if (h.playerShift.showAnimation || randomRun.shows())
        return;
    model.playRun();
}

void PlayerMoves::applyStandAnimation() {
    ModelControl& model = *hero().modelControl;
    if (hero().doingAttack)
        return model.PlayAttack();
    if (model.isPlaying() && !model.isPlaying(model.of(model.runName)))
        return;
    model.StopParticles();
    model.PlayStand();
}

void PlayerMoves::idleAction(float dt, bool allowedNow) {
    if (!allowedNow)
        return randomRun.cancel();
    Player& h = hero();
    randomRun.RandomRunLogic(*h.modelControl, dt);
    randomRun.RandomAnimationLogic(*h.modelControl, dt, h.isBusy() || h.playerShift.showAnimation);
}

void PlayerMoves::describe(Description<PlayerMoves>& d) { FIELDS(d, startAccelerate); }
