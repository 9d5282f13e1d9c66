#include "game/runner/PlayerNavi.h"
#include "engine/draw/BlobShadow.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/world/CharacterController.h"
#include "engine/world/SplinePath.h"
#include "engine/world/World.h"
#include "game/basics/RunLevel.h"
#include "game/runner/AirCross.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/Coins.h"
#include <utility>

static constexpr float FIRST_ACCELERATION = 0.8f;
static constexpr float RAY_FROM = 10, RAY_LENGTH = 50;  // down to the road
static constexpr float TURN_RATE = 10;

void PlayerNavi::EnterNavi(bool autoNavi, Ref<SplinePath> spline, float maxShift) {
    Player& h = hero();
    const bool fromRoad = !std::exchange(h.autoNavigation, autoNavi);
    layShadows(0);
    if (!autoNavi) {
        h.m_forwardDirection = h.node().ahead();
        return;
    }
    h.naviSpline = spline;
    h.naviMaxShift = maxShift;
    resume();
    if (!fromRoad)
        return;
    if (!h.controller->grounded())
        h.naviJumpHeight = max(float(h.node().worldPosition().y - naviPrePos.y), 0.0f);
    h.controller->setGrounded(h.naviJumpHeight == 0);
    h.airCross->end();
}
void PlayerNavi::EnterNaviFromAnotherNavi(Ref<SplinePath> spline) {
    spline->Setup(false);
    hero().naviSpline = spline;
    resume();
    if (Coins::self)
        Coins::self->followHim();
}
void PlayerNavi::NaviReset() {
    Player& h = hero();
    h.naviCanJump = true;
    h.naviTime = 0;
    h.naviAcceleration = FIRST_ACCELERATION;
    if (h.naviSpline)
        naviPrePos = pointIn(0);
    if (h.controller->grounded())
        h.naviJumpHeight = 0;
}

// He has passed its start by a part of his last step. A checkpoint may lie in the middle, or before its start.
void PlayerNavi::resume() {
    NaviReset();
    Player& h = hero();
    if (!h.autoNavigation)
        return;
    h.naviTime = h.naviSpline->duration * h.naviSpline->abreast(h.node().worldPosition());
    naviPrePos = pointIn(0);
}

// `naviTime` counts the spline's own seconds.
Point PlayerNavi::pointIn(float seconds) const {
    const SplinePath& spline = *hero().naviSpline;
    return spline.pointAt(spline.duration > 0 ? min((hero().naviTime + seconds) / spline.duration, 1.0f) : 1);
}
// How many of them pass in a step. A spline has a pace of its own, but a giant, a rushing hero and a winner keep theirs.
float PlayerNavi::secondsIn(float dt) const {
    const Player& h = hero();
    float own = h.moves->transformedSpeed() * dt;
    if (own == 0 && level().IsCompleted())
        own = h.moves->runningSpeed() * dt;
    const float way = own > 0 ? length(pointIn(dt) - pointIn(0)) : 0;
    return way > 0 ? dt * own / way : dt * h.playTime * h.naviAcceleration * h.speedMultiple;
}

void PlayerNavi::NaviRun(float dt) {
    Player& h = hero();
    const bool hasWon = h.isLevelFinished || h.isShowWinCamera;  // The exit door may stand where a bend or a hill begins.
    if (!hasWon && (!smoothfollow::self || !smoothfollow::self->isPauseCamera())) {
        h.naviTime += secondsIn(dt);
        h.moves->growSpeed(dt);
    }
    const Point place = pointIn(0);
    const Vec3 way = place - naviPrePos;
    h.curSpeed = length(way);
    if (h.curSpeed > 0)
        h.m_forwardDirection = way;
    h.node().moveToWorld(place);
    standOnGround(dt);
    layShadows(float(place.y));
    if (h.openSensor)
        h.naviShift = clamp(h.naviShift + h.moves->steering() * dt, -h.naviMaxShift, h.naviMaxShift);
    else {
        h.moves->shiftLanes(dt);
        h.naviShift += h.curShiftDistance;
    }
    ApplyNaviJump(dt);
    if (!h.isFlyAir && !h.isBossStop) {
        h.moves->applyAttack(dt);
        h.moves->applyDown();
    }
    h.node().moveToWorld(place + h.node().right() * h.naviShift + h.node().up() * h.naviJumpHeight);
    h.moves->applyAnimation(dt);
    naviPrePos = h.naviLookPoint = place;
}

// Shadows lie at the height of the road, which changes only on splines. This sets it for the hero's and his pet's.
void PlayerNavi::layShadows(float ground) {
    hero().node().eachBelow<BlobShadow>([ground](BlobShadow& shadow) { shadow.ground = ground; });
}

void PlayerNavi::standOnGround(float dt) {
    Node& node = hero().node();
    RayHit hit;
    if (World::current().ray(node.worldPosition() + node.up() * RAY_FROM, -node.up(), RAY_LENGTH, Layers::meeting(node.layer()), hit, true))
        node.turnTo(mix(node.localTurn(), Turn::towards(hero().m_forwardDirection, hit.normal), min(TURN_RATE * dt, 1.0f)));
}

// A way that allows no jumps lets him finish the one that he brings along.
void PlayerNavi::ApplyNaviJump(float dt) {
    Player& h = hero();
    if (h.controller->grounded() && h.naviCanJump && h.moves->wantsJump())
        h.moves->beginJump();
    if (!h.doingJump && h.controller->grounded())
        return;
    h.moves->fall(dt);
    h.naviJumpHeight = max(h.naviJumpHeight + (h.moveDirection.y - h.jumpGravity * dt / 2) * dt, 0.0f);
    h.controller->setGrounded(h.naviJumpHeight == 0);
    if (h.controller->grounded() && h.doingJump)
        h.moves->endJump();
}

void PlayerNavi::describe(Description<PlayerNavi>& d) { d.plain(); }
