#include "game/enemies/bosses/SpringChain.h"
#include "engine/scene/Description.h"
#include "engine/world/PushedBody.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include <cmath>
#include <numbers>

static constexpr float STEADY_WIND = 5;

void SpringChain::started() {
    body = node().component<PushedBody>();
    if (autoRestLength && target)
        restLength = length(target->worldPosition() - node().worldPosition());
}

Vec3 SpringChain::tether() {
    const Vec3 way = target->worldPosition() - node().worldPosition();
    if (length(way) <= maxDistance)
        return way;
    const Vec3 longest = normalised(way) * maxDistance;
    node().moveToWorld(target->worldPosition() + -longest);
    return longest;
}

void SpringChain::frameStep(float) {
    if (!target)
        return;
    if (const Vec3 way = tether(); length(way) > 0)
        node().setWorldTurn(Turn::towards(way, localOrientation ? target->up() : normalised(target->ahead() + Vec3{0, 1, 0})));
}

void SpringChain::fixedStep(float dt) {
    const bool paused = GameConfig::IsGamePause();
    body->switchOn(!paused);
    if (!target || paused)
        return;
    const Vec3 way = tether();
    const float gust = windOscillationMagnitude * float(std::sin(GameControl::self->time * std::numbers::pi * windOscillationFrequency));
    body->push(normalised(way) * ((length(way) - restLength) * springForce) + windDirection * (gust + STEADY_WIND));
    body->velocity = body->velocity * (1 - damping * dt);
}

void SpringChain::describe(Description<SpringChain>& d) {
    FIELDS(d, target, springForce, damping, maxDistance, restLength, autoRestLength, localOrientation, windDirection, windOscillationMagnitude,
           windOscillationFrequency);
}
