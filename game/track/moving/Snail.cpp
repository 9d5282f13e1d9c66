#include "game/track/moving/Snail.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/AudioManager.h"
#include "game/basics/Constants.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include <cmath>
#include <numbers>

void Snail::fit(const ObstructData& record) {
    speed = record.snailData.speed;
    distance = record.snailData.distance;
}
void Snail::enabled() {
    isFlyOut = isMoveState = false;
    ani->restart(standName);
}

void Snail::fixedStep(float dt) {
    if (GameConfig::IsGamePause())
        return;
    const Point place = node().worldPosition();
    if (isFlyOut) {
        if (flyTime <= 0)
            return ObjectPool::self->addObject(node());
        flyTime -= dt;
        node().moveToWorld(place + m_flyDirection * (flySpeed * dt));
    } else if (isMoveState)
        node().moveToWorld(place + node().right() * (speed * dt));
    else
        isMoveState = length(place - Hero::self->node().worldPosition()) <= distance;
}

void Snail::KickFly() {
    if (isFlyOut)
        return;
    isFlyOut = true;
    ani->restart(kickFlyName);
    flyTime = ani->length(kickFlyName);
    m_flyDirection = normalised(Hero::self->node().ahead() + node().up() * std::sin(upAngle * std::numbers::pi_v<float> / 180));
    AudioManager::PlayOnce(sound);
}

void Snail::volumeEntered(Volume& other) {
    using C = Constants;
    const Node& striker = other.node();
    const std::string& tag = striker.tag;
    if (tag == C::TAG_SKILL_PET_ATTACK && !isFlyOut) {
        KickFly();
        striker.parent()->setActive(false);
    } else if (tag == C::TAG_PLAYERCOLLIDER || tag == C::TAG_SKILL || tag == C::TAG_SUPERSKILL || tag == C::TAG_CHAST)
        KickFly();
}

void Snail::describe(Description<Snail>& d) { FIELDS(d, flySpeed, upAngle, standName, kickFlyName, ani, sound, speed, distance); }
