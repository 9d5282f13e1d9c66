#pragma once
#include "game/core/Callback.h"

// A way from a suggestion to the screen of the hero, the weapon or the pet, and back. That screen hears
// the message "OnDetour" with this record, and calls `onBack` when it has closed.
struct UpgradeDetour {
    int itemId = 0;       // which screen, and what it shows
    bool wake = false;    // the hero's next level wakes him
    bool forced = false;  // a guide leads through it, and the level is a present
    CallBack_Void onBack;

    static bool exists(int itemId);  // there is such a screen; without one, `go` does nothing
    // Hides the panel `page`, the map and the run's display. The last two are back when `onBack` is called.
    static void go(int itemId, std::string_view page, const CallBack_Void& onBack, bool forced = false);
};
