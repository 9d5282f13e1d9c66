#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/heroes/HeroDeals.h"
#include "tests/game/heroes/HeroScreenFixture.h"
#include <functional>

// A level's gift leads to the page of the hero whom it brings. Level 21 then began with her, a beginner, in place of the grown knight.
TEST_CASE_FIXTURE(HeroScreenFixture, "the hero whom a gift brings doesn't run in place of the chosen one, whatever way her page is left") {
    ModelLevelImpl game;
    const struct {
        const char* way;
        std::function<void()> leave;
    } ways[] = {
        {"its back button", [&] { press("btnBack"); }},
        {"the back key", [&] { goBack(); }},
        {"past her weapon",
         [&] {
             RolePropertyPanel::instance->OnClickShowWeaponPage();
             goBack();
             goBack();
         }},
        {"straight into a run", [&] { game.GameLevelDescPlay(false); }},
    };
    data.chooseHero(HeroId(KNIGHT));
    own(WITCH, 1);
    for (const auto& c : ways) {
        CAPTURE(c.way);
        game.ShowPage(ModelLevelImpl::HeroUpgradePage, false, {}, WITCH);
        seconds(0.7);
        CHECK(RolePropertyPanel::GetRoleID().value == WITCH);
        c.leave();
        CHECK(GameDataManager::getCurrentRoleId() == KNIGHT);
        if (shown().empty())
            CHECK(HeroDeals::currentHero().value == KNIGHT);
    }
}
