#include "game/older/menu/UIMainMenu.h"
#include "engine/draw/Particles.h"
#include "game/older/menu/ActivityPurse.h"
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

// The wheel once showed no coins, and what it brought stayed out of the older menus' reach. Later, what the present menus
// owned went along with it into the older wallet, or was spent as soon as that was empty.
TEST_CASE_FIXTURE(OlderFixture, "the activity centre pays from the older wallet, and what it brings goes there") {
    using enum UICurrencyType;
    ui.setHeroCoins(7000);
    ui.setHeroDiamonts(10);
    give(ItemID::Coin, 50000);
    give(ItemID::Diamond, 300);
    give(ItemID::Shield, 4);
    const int shields = have(Tools1_Protect);
    UIMainMenu::Show();
    frames();
    press("btnActivity");
    CHECK(owned(ItemID::Coin) == 7000);
    CHECK(!ItemManager::instance->UseItem(ItemID::Coin, 7001));
    CHECK(ItemManager::instance->UseItem(ItemID::Coin, 2000));
    ItemManager::instance->AddItem(ItemID::Diamond, 20);
    ItemManager::instance->AddItem(ItemID::FragmentStart, 5);
    SUBCASE("when it closes") { goBack(); }
    SUBCASE("or at the next start, if the game ends meanwhile") { OlderMenus::bringHome(); }
    CHECK(have(Coin) == 5000);
    CHECK(have(Diamond) == 30);
    CHECK(have(Cyan_Blue_Rune) == 5);
    CHECK(have(Tools1_Protect) == shields);
    CHECK(owned(ItemID::Coin) == 50000);
    CHECK(owned(ItemID::Diamond) == 300);
    CHECK(owned(ItemID::Shield) == 4);
    CHECK(owned(ItemID::FragmentStart) == 0);
    ItemManager::instance->AddItem(ItemID::Diamond, 20);
    ActivityPurse::takeBack();  // nothing is lent any more
    CHECK(owned(ItemID::Diamond) == 320);
}
