/*
 * Wounds at each entry through the inherited wound(), unless the hero is already dead.
 */
#include "game/track/contact/HurtTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"

void HurtTrigger::volumeEntered(Volume&) {
    if (Hero::self->m_playerState != PlayerState::dead)
        wound();
}
void HurtTrigger::describe(Description<HurtTrigger>& d) { d.plain(); }
