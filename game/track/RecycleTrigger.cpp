#include "game/track/RecycleTrigger.h"
#include "game/run/Player.h"
#include "engine/scene/Description.h"

void RecycleTrigger::taken() { Player::self->StartBigStarEffect(); }
void RecycleTrigger::describe(Description<RecycleTrigger>& d) { d.plain(); }
