#pragma once
#include "game/boot/bridges/GameInterface.h"
#include "game/boot/bridges/Interface_connector.h"

// Joins the screens to the run: both bridges are installed for as long as it lives. It also opens the first menu.
class GameTranslate {
public:
    // Only after the player's consent, since the title brings adverts, offers and logs with it.
    static void openFirstMenu();

private:
    Interface_connector screensToRun;
    GameInterface runToScreens;
};
