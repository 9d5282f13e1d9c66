#pragma once
#include "game/boot/bridges/GameInterface.h"
#include "game/boot/bridges/Interface_connector.h"
#include <memory>

// Joins the screens to the run: both bridges are installed for as long as it lives. It also opens the first menu. The
// setting `menus` decides between the present and the older screens.
class GameTranslate {
public:
    GameTranslate();
    ~GameTranslate();

    // Only after the player's consent, since the title brings adverts, offers and logs with it.
    static void openFirstMenu();

    // For authors: these write the built-in samples of tables where downloaded ones would lie. The driver's `sample` calls them, too.
    static void initConfigs();  // all but the shop's
    static void initRoleLevelConfig();
    static void initWeaponConfig();
    static void initNoticeConfig();
    static void initPropConfig();
    static void initSkillConfig();
    static void initExchangeConfig();
    static void initShopConfig();

private:
    std::unique_ptr<Interface_connector> screensToRun;
    std::unique_ptr<GameInterface> runToScreens;
};
