/*
 * Once the level is completed and the game isn't paused, raises the hero's speed each fixed step,
 * up to a limit, and sets the camera target's z to CAMERA_BACK. A 0.02 s step adds 7.6 units a
 * second.
 */
#include "game/run/road/VictoryDash.h"
#include "engine/scene/Description.h"
#include "game/run/LevelManager.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"

static constexpr float CAMERA_BACK = 12;  // the camera trails less at this speed, and would lose his feet

void VictoryDash::fixedStep(float dt) {
    Player& hero = *Player::self;
    if (!LevelManager::self->IsCompleted() || hero.CheckGamePause())
        return;
    hero.m_moveSpeed = min(hero.m_moveSpeed + acceleration * dt, speed);
    const Vec3 place = smoothfollow::self->placeTarget();
    smoothfollow::self->SetTarget({place.x, place.y, CAMERA_BACK});
}

void VictoryDash::describe(Description<VictoryDash>& d) { FIELDS(d, speed, acceleration); }
