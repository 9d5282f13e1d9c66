#pragma once
#include "engine/scene/Component.h"

// The root of the older family: it carries the text tables and the small managers (world/older), and what its screens
// tell one another. It is made when it is first asked for, so the present menus never pay for it.
class OlderMenus : public Component {
public:
    static OlderMenus& get();

    bool MainMenuState = true;  // no page lies over the main menu
    bool dialogOver = false;    // wheels and belts stand still for good

    // Of the present run
    int DieContinueTime = 0;
    bool coinsGranted = false;
    bool refreshMissionShow = true;  // the settlement builds its mission rows anew
    bool missionComplate = false;    // an equipment was won
    int openCardId = -1;             // which one

    static void beginRun();  // with the selected hero
    static void leaveRun();  // back to the hero screen

    void created() override;
    static void describe(Description<OlderMenus>& d);

private:
    static inline Ref<OlderMenus> instance;
};
