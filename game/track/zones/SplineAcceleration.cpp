#include "game/track/zones/SplineAcceleration.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Player.h"

void SplineAcceleration::volumeEntered(Volume&) {
    Player::self->naviAcceleration = acceleration;
    Player::self->naviCanJump = canJump;
}
void SplineAcceleration::describe(Description<SplineAcceleration>& d) { FIELDS(d, acceleration, canJump); }
