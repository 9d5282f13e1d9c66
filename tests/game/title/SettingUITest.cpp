#include "game/title/SettingUI.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/GameServices.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

// One tap once deleted the player's name and scores, without a question or a word about it.
TEST_CASE_FIXTURE(MenuFixture, "an account is cancelled only when the player agrees") {
    GameServices services;
    scene.templates.copy("world/services", scene.stage.root());
    PlayerUtils::Save("service_nickname", std::string("小明"));
    panels.ShowPanel(SettingUI::Name);
    seconds(1);
    tap("btnDataDelete");
    seconds(1);
    SUBCASE("he closes the page") {
        back();
        seconds(1);
        CHECK(PlayerUtils::GetString("service_nickname") == "小明");
        CHECK(shown() == "SettingUI");
    }
    SUBCASE("he agrees") {
        tap("btnAgree");
        seconds(1);
        CHECK(PlayerUtils::GetString("service_nickname").empty());
        CHECK(tips().find("账号已注销") != std::string::npos);
    }
}
