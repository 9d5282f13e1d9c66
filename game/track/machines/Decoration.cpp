#include "game/track/machines/Decoration.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/run/AudioManager.h"

void Decoration::SetBroke() {
    if (isBroken)
        return;
    isBroken = true;
    ani->restart(brokeName);
    AudioManager::PlayOnce(sound);
}
void Decoration::Reset() {
    isBroken = false;
    ani->restart(standName);
}
void Decoration::describe(Description<Decoration>& d) { FIELDS(d, ani, standName, brokeName, sound); }
