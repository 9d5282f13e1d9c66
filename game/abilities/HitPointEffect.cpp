/*
 * A described component whose Clear does nothing when called.
 */
#include "game/abilities/HitPointEffect.h"
#include "engine/scene/Description.h"

void HitPointEffect::Clear() {}
void HitPointEffect::describe(Description<HitPointEffect>& d) { d.plain(); }
