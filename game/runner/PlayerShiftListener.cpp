#include "game/runner/PlayerShiftListener.h"
#include "game/runner/Player.h"

void PlayerShiftListener::callback() { Player::self->SetHandShift(1, isLeft); }
