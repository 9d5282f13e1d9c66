#include "game/runner/figure/WeaponTrail.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Trail.h"
#include "engine/scene/Description.h"
#include <algorithm>

void WeaponTrail::created() {
    figure = node().componentAbove<ClipPlayer>();
    trail = node().component<Trail>();
}
void WeaponTrail::frameStep(float) { trail->growing = figure->isPlaying() && std::ranges::count(clips, figure->current()->name) > 0; }

void WeaponTrail::describe(Description<WeaponTrail>& d) { FIELDS(d, clips); }
