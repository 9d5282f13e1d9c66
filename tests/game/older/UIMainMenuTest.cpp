#include "game/older/menu/UIMainMenu.h"
#include "engine/draw/Particles.h"
#include "tests/game/older/OlderFixture.h"
#include <doctest/doctest.h>

// The hero's stand stayed dark and he stood still for good once the activity centre had been open.
TEST_CASE_FIXTURE(OlderFixture, "the older main menu comes back to life when a page over it closes") {
    UIMainMenu::Show();
    frames();
    const Ref<Particles> stars = UIMainMenu::instance->node().below("ROLES_Particle")->component<Particles>();
    for (const char* button : {"btnActivity", "btnHelp"}) {
        CAPTURE(std::string(button));
        if (std::string(button) == "btnHelp")
            press("btnSetting");
        press(button);
        CHECK_FALSE(stars->isPlaying());
        goBack();
        CHECK(shown() == UIMainMenu::Name);
        CHECK(ui.getState() == GS_GAME_MAINMENU);
        CHECK(stars->isPlaying());
    }
}
