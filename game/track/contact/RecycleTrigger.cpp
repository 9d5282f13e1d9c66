/*
 * Fills in two steps of a pickup: the star effect on the player, and the return to the pool.
 */
#include "game/track/contact/RecycleTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"

void RecycleTrigger::taken() { Player::self->StartBigStarEffect(); }
// The whole object goes, not just this volume, so both levels above must exist.
void RecycleTrigger::leave() { ObjectPool::self->addObject(*node().parent()->parent()); }

void RecycleTrigger::describe(Description<RecycleTrigger>& d) { d.plain(); }
