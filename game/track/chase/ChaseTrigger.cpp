/*
 * Picks out the thief by his tag and calls the event on his Chase that fits the marker's type.
 */
#include "game/track/chase/ChaseTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/company/Chase.h"

void ChaseTrigger::volumeEntered(Volume& other) {
    if (other.node().tag != Constants::TAG_CHAST)
        return;
    // Whatever bears this tag must carry a Chase on the same node.
    Chase& thief = *other.node().component<Chase>();
    // Lane changes come first because isFlyStop holds back only jumps and slides.
    if (chaseType == Type_Road)
        thief.ChaseRoadEvent(roadIndex);
    else if (!thief.isFlyStop)
        chaseType == Type_Jump ? thief.ChaseJumpEvent() : thief.ChaseSlideEvent();
}

void ChaseTrigger::describe(Description<ChaseTrigger>& d) { FIELDS(d, chaseType, roadIndex); }
