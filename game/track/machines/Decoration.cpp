/*
 * Switches between a standing and a broken clip, with isBroken as the guard between SetBroke() and
 * Reset().
 */
#include "game/track/machines/Decoration.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"

void Decoration::SetBroke() {
    // Several volumes may enter one after another: only the first breaks it and makes the sound,
    // until Reset().
    if (isBroken)
        return;
    isBroken = true;
    PlayBroke();
    AudioManager::PlayOnce(sound);
}
void Decoration::Reset() {
    isBroken = false;
    PlayStand();
}

// Changes the look alone: neither the flag nor the sound follows.
void Decoration::PlayBroke() { ani->restart(brokeName); }
void Decoration::PlayStand() { ani->restart(standName); }
void Decoration::describe(Description<Decoration>& d) { FIELDS(d, ani, standName, brokeName, sound); }
