#include "game/track/zones/SplineAcceleration.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"

void SplineAcceleration::volumeEntered(Volume&) {
    Hero::self->naviAcceleration = acceleration;
    Hero::self->naviCanJump = canJump;
}
void SplineAcceleration::describe(Description<SplineAcceleration>& d) { FIELDS(d, acceleration, canJump); }
