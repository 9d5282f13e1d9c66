#pragma once
#include "engine/scene/Component.h"

struct ProgressGrantEvent;

// The root of the older menus: it carries their text tables and small managers (world/older), and the state that their
// screens share. It is created at its first use, so the present menus never pay for it.
class OlderMenus : public Component {
public:
    static OlderMenus& get();

    bool MainMenuState = true;  // no page lies over the main menu
    bool dialogOver = false;    // stops the wheels and belts of all panels for good

    // Of the present run
    int DieContinueTime = 0;
    bool coinsGranted = false;
    bool refreshMissionShow = true;  // the settlement must list its missions again
    bool missionComplate = false;    // an equipment was won
    int openCardId = -1;             // which one

    static void beginRun();         // with the selected hero
    static void leaveRun();         // back to the hero screen
    static bool payRun(int bonus);  // the run's coins and that many more, into the wallet; false if that was done before
    static void bankRun();          // what a run has earned that ends without its settlement, as the program may

    static void bringHome();  // what the player got outside of the older menus

    void created() override;
    static void describe(Description<OlderMenus>& d);

private:
    void onGrant(ProgressGrantEvent& event);
    static inline Ref<OlderMenus> instance;
};
