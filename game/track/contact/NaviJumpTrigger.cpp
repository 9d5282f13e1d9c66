/*
 * Throws the hero off the road with a force along the marker's own axes, unless he is dead, the
 * edge is safe or he steps over.
 */
#include "game/track/contact/NaviJumpTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"

static constexpr float PUSH_AHEAD = 1000, PUSH_DOWN = 1500;

void NaviJumpTrigger::volumeEntered(Volume&) {
    Hero& hero = *Hero::self;
    if (hero.m_playerState == PlayerState::dead || pass() == Pass::Anyhow || heroStepsOver())
        return;
    // Set before Dead(), so that the force is already there when the death begins.
    hero.deathForce = node().ahead() * PUSH_AHEAD - node().up() * PUSH_DOWN;
    hero.Dead(false);
}
void NaviJumpTrigger::describe(Description<NaviJumpTrigger>& d) { FIELDS(d, safe); }
