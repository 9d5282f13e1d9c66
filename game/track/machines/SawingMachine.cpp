/*
 * Supplies the waking base with the saw's player, and adds the lasting clip and the sound on
 * waking.
 */
#include "game/track/machines/SawingMachine.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"

ClipPlayer& SawingMachine::player() const { return *armAni; }

void SawingMachine::woke() {
    // Queued, so that the swing isn't cut off.
    armAni->queue(rollName);
    AudioManager::PlayOnce(clip);
}

void SawingMachine::describe(Description<SawingMachine>& d) { FIELDS(d, actionName, rollName, armAni, clip); }
