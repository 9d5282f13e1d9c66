#pragma once
#include "game/core/Ids.h"
#include "game/pets/rules/OpenEggConfig.h"

// Picks the pet for which an activity offers an egg.
struct WantedPet {
    static PetId choose();                // the current hero's own, or if the player has that, any that he lacks; always one with fragments
    static std::vector<PetId> missing();  // all that he lacks and can get for fragments; the server's prices may leave one out
    static OpenEggParam eggFor(PetId pet);
};
