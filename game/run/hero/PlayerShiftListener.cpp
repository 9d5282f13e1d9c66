#include "game/run/hero/PlayerShiftListener.h"
#include "game/run/hero/Player.h"

void PlayerShiftListener::callback() { Player::self->SetHandShift(1, isLeft); }
