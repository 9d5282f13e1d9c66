#pragma once
#include "game/core/Ids.h"

// The hero whom the player chose last, saved so that the next start of the game finds him selected.
struct ChosenHero {
    static void keep(HeroId hero);  // A hero who isn't owned is only being looked at, and changes nothing.
    static HeroId kept();           // The first hero, if nothing is saved or the saved one isn't owned.

    // Who plays that hero's part beside the player's: himself, or another one if the player runs as this hero.
    static HeroId beside(HeroId hero);
};
