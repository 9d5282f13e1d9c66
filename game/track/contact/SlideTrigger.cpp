/*
 * Counts the hero as through while downLastTime is above 0; DeadTrigger does the rest.
 */
#include "game/track/contact/SlideTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"

bool SlideTrigger::passed() const { return Hero::self->downLastTime > 0; }
void SlideTrigger::describe(Description<SlideTrigger>& d) { d.plain(); }
