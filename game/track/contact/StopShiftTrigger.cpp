/*
 * Reverses the hero's lane change when his tagged collider enters. Volumes with another tag are
 * ignored, so they can't turn him back.
 */
#include "game/track/contact/StopShiftTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/Player.h"

void StopShiftTrigger::volumeEntered(Volume& other) {
    if (other.node().tag == Constants::TAG_PLAYERCOLLIDER)
        Player::self->SetReverseShift();
}
void StopShiftTrigger::describe(Description<StopShiftTrigger>& d) { d.plain(); }
