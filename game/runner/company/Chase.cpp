#include "game/runner/company/Chase.h"
#include "engine/base/Logging.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/world/CharacterController.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>
#include <utility>

static constexpr float JUMP_BUFFER = 0.1f;
static constexpr int NO_LABEL = -1;

void Chase::Init() {
    doingJump = isFlyStop = false;
    roadIndex = 1;
    roadCount = 0;
    naviShift = curShiftDistance = verticalSpeed = curChaseTime = 0;
    doingJumpTime = downLastTime = -1;
    playerShift.Stop();
    chaseAccelerate.Reset();
    startGame = true;
    chaseIndex = 0;
}

void Chase::SetStartPosition() {
    const Player& hero = *Player::self;
    node().setWorldPosition(hero.node().worldPosition() + hero.GetForwardDirection() * startDistance);
}

void Chase::Logic(float dt) {
    if (!startGame)
        return;
    const float ahead = GameConfig::GetEnemyDistance(nullptr, &node());
    if (ahead < 0)
        return getCaught();
    ani->node().setLocalScale(ahead * modelScale + 1);
    GameConfig::gameInterface->SetChasePosition(textPoint->worldPosition(), int(ahead * disMultiple));
    if (isFlyStop) {
        ApplyShift(dt);
        airCross.Logic(dt);
    } else
        run(ahead, dt);
    if (!ani->isPlaying() && !doingJump && downLastTime <= 0)
        PlayAnimation(runName);
}

void Chase::getCaught() {
    ++Player::self->attribute->ChaseCount;
    startGame = false;
    GameConfig::CreateEffect(caughtEffect, node().worldPosition());
    node().setActive(false);
    GameConfig::gameInterface->SetChasePosition({}, NO_LABEL);
}

void Chase::run(float ahead, float dt) {
    const Player& hero = *Player::self;
    const ChaseMode& mode = stepPhase(ahead, dt);
    const float speedMultiple = chaseAccelerate.Logic(dt);
    const bool outrun = ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) && !chaseAccelerate.CheckEffect();
    const float speed = outrun ? hero.playerSpeed - changeSpeedReduce : mode.speed * (hero.playTime + speedMultiple - 1);
    ApplyShift(dt);
    ApplyJump(dt);
    downLastTime -= dt;
    const float forward = min(speed * dt, maxDistance - ahead);
    controller->move(node().ahead() * forward + node().up() * (verticalSpeed * dt) + node().right() * curShiftDistance);
}

// --- Phases ---

bool Chase::CheckCriticalDistance(const ChaseMode& mode, float distance) {
    return mode.chaseType == ChaseMode::Type_Up ? distance >= mode.disCritical : distance <= mode.disCritical;
}

// Returns the phase that this step began in. The last one never ends.
const ChaseMode& Chase::stepPhase(float ahead, float dt) {
    const ChaseMode& mode = chaseMode.at(chaseIndex);
    if (chaseIndex + 1 == chaseMode.size())
        return mode;
    if ((mode.duration > 0 && curChaseTime >= mode.duration) || (mode.disCritical > 0 && CheckCriticalDistance(mode, ahead))) {
        curChaseTime = 0;
        ++chaseIndex;
        logDetail("chaseIndex: {}", chaseIndex);
    } else
        curChaseTime += dt;
    return mode;
}

// --- Moves ---

void Chase::SetState(State state) {
    if (state == STATE_ROAD)
        InitShift();
    else if (state == STATE_JUMP)
        doingJumpTime = JUMP_BUFFER;
    else if (state == STATE_SLIDE) {
        doingJump = false;
        downLastTime = PlayAnimation(slideName);
    }
}

void Chase::ChaseRoadEvent(int lane) {
    if (playerShift.showAnimation)
        return;
    SetShiftDistance(lane);
    SetState(STATE_ROAD);
}

// A change by one lane waits, so that it ends when a change by two would.
void Chase::SetShiftDistance(int lane) {
    roadCount = std::abs(roadIndex - lane);
    isLeft = lane < roadIndex;
    roadIndex = lane;
    shiftDelay = roadCount == 1 ? Player::self->totalShiftTime : 0;
}

void Chase::InitShift() {
    if (roadCount < 1)
        return;
    --roadCount;
    const float width = std::abs(Player::self->shiftDistance);
    playerShift.Stop();
    playerShift.StartShift(isLeft ? -width : width, Player::self->totalShiftTime, roadIndex, std::exchange(shiftDelay, 0.0f));
}

void Chase::ApplyShift(float dt) {
    if (!playerShift.showAnimation)
        InitShift();
    if (playerShift.showAnimation) {
        playerShift.Step(dt);
        curShiftDistance = playerShift.deltaDistance;
    } else  // what rounding has left
        curShiftDistance = std::abs(Player::self->shiftDistance) * float(roadIndex - 1) - naviShift;
    naviShift += curShiftDistance;
}

// A jump peaks half-way through its clip.
void Chase::ApplyJump(float dt) {
    const bool grounded = controller->grounded();
    doingJump = doingJump && !grounded;
    if (grounded && doingJumpTime > 0) {
        doingJumpTime = -1;
        doingJump = true;
        const float rise = PlayAnimation(jumpName) / 2;
        verticalSpeed = 2 * jumpHeight / rise;
        gravity = -verticalSpeed / rise;
        return;
    }
    doingJumpTime -= dt;
    verticalSpeed = grounded ? 0 : verticalSpeed + (doingJump ? gravity : Player::self->jumpGravity) * dt;
}

// --- Clips ---

void Chase::WriteName(std::string_view move, std::string_view clip) {
    (move == ANIMATION_JUMP_NAME ? jumpName : move == ANIMATION_SLIDE_NAME ? slideName : runName) = clip;
}
float Chase::PlayAnimation(const std::string& name) { return ani->restart(name)->length(); }
void Chase::PauseAnimation() { ani->setSpeed(0); }
void Chase::ResumeAnimation() { ani->setSpeed(1); }
void Chase::frameStep(float) { GameConfig::IsGamePause() ? PauseAnimation() : ResumeAnimation(); }

void ChaseMode::describe(Description<ChaseMode>& d) { FIELDS(d, chaseType, duration, disCritical, speed); }

void Chase::describe(Description<Chase>& d) {
    FIELDS(d, controller, ani, textPoint, caughtEffect, jumpHeight, startDistance, maxDistance, disMultiple, changeSpeedReduce, modelScale,
           chaseMode);
}
