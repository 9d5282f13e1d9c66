#include "game/track/RecycleTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/Player.h"

void RecycleTrigger::taken() { Player::self->StartBigStarEffect(); }
void RecycleTrigger::describe(Description<RecycleTrigger>& d) { d.plain(); }
