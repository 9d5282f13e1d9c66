#include "game/track/contact/SlideTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Player.h"

bool SlideTrigger::passed() const { return Player::self->downLastTime > 0; }
void SlideTrigger::describe(Description<SlideTrigger>& d) { d.plain(); }
