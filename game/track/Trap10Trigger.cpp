#include "game/track/Trap10Trigger.h"
#include "game/run/Player.h"
#include "engine/scene/Description.h"

bool Trap10Trigger::passed() const { return Player::self->doingJump; }
void Trap10Trigger::describe(Description<Trap10Trigger>& d) { d.plain(); }
