/*
 * Lets strong strikers throw the obstacle aside and wounds the hero unless passed() says that he
 * got by. Contacts of the node named NAME_PLAYER, and all contacts once he is dead, are ignored.
 */
#include "game/track/DeadTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/run/Constants.h"
#include "game/run/Player.h"

void DeadTrigger::volumeEntered(Volume& other) {
    Node& striker = other.node();
    if (striker.name == Constants::NAME_PLAYER || Player::self->m_playerState == PlayerState::dead)
        return;
    knockAway(striker);
    if (striker.tag == Constants::TAG_PLAYERCOLLIDER && !passed())
        wound();
}
void DeadTrigger::describe(Description<DeadTrigger>& d) { d.plain(); }
