#include "game/abilities/PetCoinManager.h"
#include "engine/scene/Description.h"

void PetCoinManager::Logic(float) {}
void PetCoinManager::Reset() {}
void PetCoinManager::describe(Description<PetCoinManager>& d) { d.plain(); }
