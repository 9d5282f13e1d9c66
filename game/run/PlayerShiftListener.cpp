#include "game/run/PlayerShiftListener.h"
#include "game/run/Player.h"

void PlayerShiftListener::callback() { Player::self->SetHandShift(1, isLeft); }
