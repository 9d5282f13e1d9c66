#pragma once
#include "game/core/Callback.h"

// The way from a suggestion to the screen of the hero, the weapon or the pet, and back.
struct UpgradeDetour {
    // Opens the screen for this kind of item, and hides the panel `page`, the map and the run's display. The last two are back
    // when `onBack` is called. With `forced` a guide leads the player through a free level of his hero.
    static void go(int itemId, std::string_view page, const CallBack_Void& onBack, bool forced = false);
};
