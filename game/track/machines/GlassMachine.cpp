/*
 * Fits the waking base to glass: it narrows who may wake it, and takes the clip from the player's
 * default state.
 */
#include "game/track/machines/GlassMachine.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"

ClipPlayer& GlassMachine::player() const { return *glassAni; }
// Needs a default state on glassAni, since its name is returned by reference.
const std::string& GlassMachine::wakeClip() const { return glassAni->defaultState()->name; }

void GlassMachine::volumeEntered(Volume& other) {
    // Compared by name, not by tag: a volume on a node of another name never reaches the base.
    if (other.node().name == Constants::NAME_PLAYER)
        WakingMachine::volumeEntered(other);
}

void GlassMachine::describe(Description<GlassMachine>& d) { FIELDS(d, glassAni, glassDeadAni); }
