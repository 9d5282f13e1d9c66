#pragma once
#include "game/core/Ids.h"
#include <string>

// The purchases that complete the cups with a goal of their own, for the current hero, weapon and pet.
struct CupShortcut {
    static std::string priceText(int cup);       // "500金币购买"; empty unless it has a price in coins or diamonds
    static std::string otherPriceText(int cup);  // "6元", or any other price that priceText() leaves out
    static void take(int cup);
    static PetId petToEvolve();  // the current pet, else the first one owned; null without any
};
