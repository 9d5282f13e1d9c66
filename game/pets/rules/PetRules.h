#pragma once
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/pets/rules/PetSpineAnimationManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/pets/rules/UIPetInterface.h"

// Pets and eggs. It is made after GameCore, and each member is reached by its own class name.
struct PetRules {
    UIPetInterfaceManager screens;
    PetManager pets;
    PetUpgradeController deals;
    PetRewardManager eggs;
    PetSpineAnimationManager skeletons;
};
