/*
 * Supplies the waking base with this arm's player and follow-up clip.
 */
#include "game/track/machines/ArmMachine.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

ClipPlayer& ArmMachine::player() const { return *armAni; }
// Queued, not restarted, so that it doesn't cut off the fall.
void ArmMachine::woke() { armAni->queue(rollName); }

void ArmMachine::describe(Description<ArmMachine>& d) { FIELDS(d, fallName, rollName, armAni, armDeadAni); }
