/*
 * Describes the component through plain(), with no fields named.
 */
#include "game/track/InvincibleTrigger.h"
#include "engine/scene/Description.h"

void InvincibleTrigger::describe(Description<InvincibleTrigger>& d) { d.plain(); }
