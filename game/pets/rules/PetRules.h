#pragma once
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetRewardManager.h"

// Pets and eggs, made after GameCore; each is reached by its own name.
struct PetRules {
    PetManager pets;
    PetRewardManager eggs;
};
