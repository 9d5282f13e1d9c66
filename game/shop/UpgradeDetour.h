#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"

// The way from a suggestion to the screen of the current hero, of his weapon or of a pet, and back. Each hides the panel
// `page`, the map and the run's display. The last two are shown again before `onBack` is called.
struct UpgradeDetour {
    // With `forced`, a guide leads the player through one free level.
    static void toHero(std::string_view page, const CallBack_Void& onBack, bool forced = false);
    static void toWeapon(std::string_view page, const CallBack_Void& onBack);
    static void toPet(PetId pet, std::string_view page, const CallBack_Void& onBack);
    // For other ways out: only hides them, and returns the callback that brings them back.
    static CallBack_Void makeWay(std::string_view page, const CallBack_Void& onBack);
};
