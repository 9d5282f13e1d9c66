#include "game/runner/AirCross.h"
#include "engine/scene/Description.h"
#include "engine/world/CharacterController.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerView.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

void AirCross::SetUpCameraOffset() const { Player::self->view->lead(*this, up_offset); }
void AirCross::SetDownCameraOffset() const { Player::self->view->lead(*this, down_offset); }
void AirCross::ResetCameraOffset() const { Player::self->view->giveBack(*this); }

void AirCross::SetStartPosition(Point place) {
    const Player& hero = *Player::self;
    const Vec3 side = hero.node().right();
    const Point line = hero.node().worldPosition() + side * -hero.naviShift;
    startPosition = place + side * dot(side, line - place);
    hero.node().moveToWorld(startPosition + side * hero.naviShift);
}
void AirCross::SetTime(float seconds) {
    curTime = 0;
    totalTime = seconds;
}
void AirCross::SetAttribute(float upwards, float pull, float ahead, Vec3 upOffset, Vec3 down) {
    Player& hero = *Player::self;
    startSpeed = upwards;
    gravity = pull;
    levelSpeed = ahead;
    up_offset = upOffset;
    down_offset = down;
    preHeight = 0;
    isFlyGround = isMaxHeight = false;
    hero.isFlyAir = hero.isFlyStop = true;
    hero.doingJump = hero.doingAttack = false;
    hero.controller->setGrounded(false);
    hero.downLastTime = -1;
    hero.playerAccelerate->Reset();
    SetUpCameraOffset();
}

void AirCross::Logic(float dt) {
    Player& hero = *Player::self;
    if (!hero.isFlyStop)
        return;
    // A flight seldom ends with a step. What is left of the last one is run on, or he would falter at each landing.
    const float way = levelSpeed * (curTime + dt);
    curTime = min(curTime + dt, totalTime);
    const float height = startSpeed * curTime + gravity * curTime * curTime / 2;
    const Node& node = hero.node();
    hero.node().moveToWorld(startPosition + (node.right() * hero.naviShift + node.up() * height + node.ahead() * way));
    hero.moveDirection.y = startSpeed + gravity * curTime;
    if (!isFlyGround && curTime >= totalTime - hero.modelControl->GetKeyFlyGroundTime()) {
        isFlyGround = true;
        hero.modelControl->PlayFlyGround();
    }
    if (!isMaxHeight && height <= preHeight) {
        isMaxHeight = true;
        SetDownCameraOffset();
    }
    preHeight = height;
    if (curTime < totalTime)
        return;
    hero.moveDirection.y = 0;
    hero.controller->setGrounded(true);
    end();
}

// `isFlyAir` lasts until the clip of landing has ended.
void AirCross::end() {
    Player& hero = *Player::self;
    if (!std::exchange(hero.isFlyStop, false))
        return;
    if (hero.flyEffect)
        hero.flyEffect->setActive(false);
    if (RunLevel::self && RunLevel::self->IsProtectedLevel())
        GameConfig::gameInterface->ShowBusPrompt(true);
    ResetCameraOffset();
}
void AirCross::describe(Description<AirCross>& d) { d.plain(); }
