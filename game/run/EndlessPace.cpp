#include "game/run/EndlessPace.h"
#include "engine/scene/Description.h"
#include "game/core/AmbushEvent.h"
#include "game/core/Ids.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include "game/track/RoadManager.h"
#include <utility>

void EndlessPace::beginFight() {
    hero().attackDistance = reach;
    GameEventDispatcher::dispatcherEvent(AmbushEvent());
}

void EndlessPace::frameStep(float dt) {
    if (!LevelManager::self || !RoadManager::self || level().levelId != ENDLESS)
        return;
    const bool ambushed = hero().isEnemyRoadTouchMode;
    if (!std::exchange(fighting, ambushed) && ambushed)
        beginFight();
    const float wanted = fighting ? fight / hero().playTime : start + each * float(min(RoadManager::self->placesPassed, most));
    float& now = hero().m_moveSpeed;
    now = clamp(wanted, now - acceleration * dt, now + acceleration * dt);
}

void EndlessPace::describe(Description<EndlessPace>& d) { FIELDS(d, start, each, most, reach, fight, acceleration); }
