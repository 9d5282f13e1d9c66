#include "game/level_map/HeroMarker.h"
#include "engine/base/Ease.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include <cmath>
#include <numbers>

static constexpr float LEAN = 52;         // degrees
static constexpr float STRAIGHT_UP = 40;  // units to the side: a next level nearer than this lies right above
static constexpr float BY_THE_EDGE = 200;
static constexpr float HOPS = 2, HOP_HEIGHT = 34;

HeroMarker::Pose HeroMarker::poseAt(Vec2 at, Vec2 next) {
    if (std::fabs(at.x) > BY_THE_EDGE)  // leaning outwards it would be under the side buttons
        return {at, 0};
    const float aside = next.x - at.x;
    return {at, std::copysign(LEAN, std::fabs(aside) < STRAIGHT_UP ? at.x : aside)};
}

void HeroMarker::standAt(Vec2 level, Vec2 next) {
    from = to = poseAt(level, next);
    way = 1;
    show();
}
void HeroMarker::hopTo(Vec2 level, Vec2 next, float time) {
    from = to;
    to = poseAt(level, next);
    way = 0;
    seconds = time;
}

void HeroMarker::created() { GameEventDispatcher::addListener(this, &HeroMarker::onHeroChosen); }
void HeroMarker::showFace() { face->setPicture(textOf("hero{}", GameDataManager::getCurrentRoleId())); }
void HeroMarker::animationStep(float dt) {
    if (way >= 1)
        return;
    way = seconds > 0 ? min(way + dt / seconds, 1.0f) : 1;
    show();
}
void HeroMarker::show() {
    const Vec2 at = from.at + (to.at - from.at) * way;
    const float lean = mix(from.lean, to.lean, eased(Ease::InOutSine, way));
    node().setLocalPosition({at.x, at.y + HOP_HEIGHT * std::fabs(std::sin(way * HOPS * std::numbers::pi_v<float>)), 0});
    pin->setLocalDegrees({0, 0, lean});
    face->node().setLocalDegrees({0, 0, -lean});
}

void HeroMarker::describe(Description<HeroMarker>& d) { CHILDREN(d, pin, face); }
