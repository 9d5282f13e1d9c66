/*
 * Describes the component through plain(), without naming isProtectedBoss as a field.
 */
#include "game/track/CanHitTrigger.h"
#include "engine/scene/Description.h"

void CanHitTrigger::describe(Description<CanHitTrigger>& d) { d.plain(); }
