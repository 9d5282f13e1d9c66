#include "game/runner/EndlessPace.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/core/AmbushEvent.h"
#include "game/core/Ids.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include <cmath>
#include <utility>

float& EndlessPace::own() {
    if (ownSpeed == 0)
        ownSpeed = hero().m_moveSpeed;
    return ownSpeed;
}

void EndlessPace::beginFight() {
    own();
    hero().attackDistance = reach;
    GameEventDispatcher::dispatcherEvent(AmbushEvent());
}

void EndlessPace::frameStep(float dt) {
    if (!RunLevel::self || !RunRoad::self || level().levelId != ENDLESS)
        return;
    const bool ambushed = hero().isEnemyRoadTouchMode;
    if (!std::exchange(wasAmbushed, ambushed) && ambushed)
        beginFight();
    const int passed = min(RunRoad::self->placesPassed, most);
    if (std::exchange(places, passed) < passed)
        own() += faster;
    if (ownSpeed == 0)
        return;
    // An ambush's road stays empty behind the last enemy, and all of it when he was revived there.
    const float wanted = ambushed && std::isfinite(GameConfig::nearestEnemy()) ? fight / hero().playTime : ownSpeed;
    float& now = hero().m_moveSpeed;
    now = clamp(wanted, now - acceleration * dt, now + acceleration * dt);
    if (!ambushed && now == ownSpeed)
        ownSpeed = 0;
}

void EndlessPace::describe(Description<EndlessPace>& d) { FIELDS(d, faster, most, reach, fight, acceleration); }
