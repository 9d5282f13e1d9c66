#include "game/runner/cameras/ShakeCue.h"
#include "engine/scene/Description.h"
#include "game/runner/cameras/ScreenShake.h"
#include <utility>

void ShakeCue::StartEffect() {
    if (!ScreenShake::self)
        return;
    shakes = true;
    ScreenShake::self->StartEffect();
}
void ShakeCue::Reset() {
    if (std::exchange(shakes, false) && ScreenShake::self)
        ScreenShake::self->Reset();
}
void ShakeCue::disabled() { Reset(); }

void ShakeCue::describe(Description<ShakeCue>& d) { MESSAGES(d, StartEffect, Reset); }
