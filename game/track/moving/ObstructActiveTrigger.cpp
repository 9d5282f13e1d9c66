#include "game/track/moving/ObstructActiveTrigger.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

void ObstructActiveTrigger::enabled() {
    isActive = false;
    ani->restart(ani->defaultState()->name, 0);
}
void ObstructActiveTrigger::volumeEntered(Volume&) {
    if (isActive)
        return;
    isActive = true;
    ani->restart(ani->defaultState()->name);
}
void ObstructActiveTrigger::describe(Description<ObstructActiveTrigger>& d) { FIELDS(d, ani); }
