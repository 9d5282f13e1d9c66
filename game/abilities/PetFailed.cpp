#include "game/abilities/PetFailed.h"
#include "engine/scene/Description.h"

void PetFailed::Logic(float) {}
void PetFailed::Reset() { isTutorialFailed = false; }
void PetFailed::describe(Description<PetFailed>& d) { d.plain(); }
