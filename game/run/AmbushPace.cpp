#include "game/run/AmbushPace.h"
#include "engine/scene/Description.h"
#include "game/core/AmbushEvent.h"
#include "game/core/Ids.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include <utility>

void AmbushPace::begin() {
    if (ownSpeed == 0)
        ownSpeed = hero().m_moveSpeed;
    hero().attackDistance = reach;
    GameEventDispatcher::dispatcherEvent(AmbushEvent());
}

void AmbushPace::frameStep(float dt) {
    const bool ambushed = hero().isEnemyRoadTouchMode && LevelManager::self && level().levelId == ENDLESS;
    if (!std::exchange(fighting, ambushed) && ambushed)
        begin();
    if (ownSpeed == 0)
        return;
    const float wanted = fighting ? speed / hero().playTime : ownSpeed;
    float& now = hero().m_moveSpeed;
    now = clamp(wanted, now - acceleration * dt, now + acceleration * dt);
    if (!fighting && now == ownSpeed)
        ownSpeed = 0;
}

void AmbushPace::describe(Description<AmbushPace>& d) { FIELDS(d, reach, speed, acceleration); }
