/*
 * Sorts what touches an obstacle: each striker but the player's own node is offered to
 * knockAway(), and the tagged collider also crashes unless passed() spares it. Subclasses change
 * only that last answer.
 */
#include "game/track/contact/DeadTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/Hero.h"

Ref<Node> DeadTrigger::GetObstructObject() const {
    // Either level may be missing; without a grandparent the result is null.
    const Ref<Node> obstacle = node().parent(), group = obstacle ? obstacle->parent() : nullptr;
    return group && group->name.starts_with("zhangai") ? obstacle : nullptr;
}

void DeadTrigger::volumeEntered(Volume& other) {
    Node& striker = other.node();
    // A dead hero ends it here, so nothing is knocked away after his death either.
    if (striker.name == Constants::NAME_PLAYER || Hero::self->m_playerState == PlayerState::dead)
        return;
    knockAway(striker);
    if (striker.tag == Constants::TAG_PLAYERCOLLIDER && !passed())
        crash();
}
void DeadTrigger::describe(Description<DeadTrigger>& d) { d.plain(); }
