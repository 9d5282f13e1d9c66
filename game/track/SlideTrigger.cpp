#include "game/track/SlideTrigger.h"
#include "game/run/Player.h"
#include "engine/scene/Description.h"

bool SlideTrigger::passed() const { return Player::self->downLastTime > 0; }
void SlideTrigger::describe(Description<SlideTrigger>& d) { d.plain(); }
