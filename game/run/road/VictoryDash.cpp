#include "game/run/road/VictoryDash.h"
#include "engine/scene/Description.h"
#include "game/run/LevelManager.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"

static constexpr float CAMERA_BACK = 12;                        // the camera trails less at this speed, and would lose his feet
static constexpr float MOST_BRAKING = 0.7f, MOST_GAIN = 1.04f;  // factors of the pace on a spline, in one step

void VictoryDash::fixedStep(float dt) {
    Player& hero = *Player::self;
    if (!LevelManager::self->IsCompleted() || hero.CheckGamePause())
        return;
    hero.m_moveSpeed = min(hero.m_moveSpeed + acceleration * dt, speed);
    if (hero.autoNavigation && hero.curSpeed > 0) {  // A spline has a pace of its own, which knows nothing of his speed.
        hero.naviAcceleration *= clamp(hero.pace() * dt / hero.curSpeed, MOST_BRAKING, MOST_GAIN);
    }
    const Vec3 place = smoothfollow::self->placeTarget();
    smoothfollow::self->SetTarget({place.x, place.y, CAMERA_BACK});
}

void VictoryDash::describe(Description<VictoryDash>& d) { FIELDS(d, speed, acceleration); }
