#include "game/track/contact/RecycleTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Player.h"
#include "game/track/ObjectPool.h"

void RecycleTrigger::taken() { Player::self->StartBigStarEffect(); }
void RecycleTrigger::leave() { ObjectPool::self->addObject(*node().parent()->parent()); }

void RecycleTrigger::describe(Description<RecycleTrigger>& d) { d.plain(); }
