#include "game/core/GameEvents.h"
#include "game/level_map/decorations/UFO.h"
#include "game/pets/UIPetMain.h"
#include "tests/game/level_map/MapScreenFixture.h"
#include <doctest/doctest.h>

namespace {
struct Specials : MapScreenFixture {
    bool seen(const char* name) {
        const Ref<Node> node = map().node().below(name);
        return node && node->shown();
    }
    void playAndReturn(int besideLevel) {
        panels.HidePanel(ModelLevel_Gamelevel::Name);
        GameEventDispatcher::dispatcherEvent(EnterSpecialLevel(besideLevel));
        open(2);
    }
};
}  // namespace

TEST_CASE_FIXTURE(Specials, "the first special level falls from the sky, and the map waits until it is tapped") {
    reach(6);
    open(0.2);
    CHECK(seen("liuxing_left"));
    seconds(1);
    CHECK(map().isInForce);
    back();
    CHECK(map().node().shown());
    tap("specialGuide");
    CHECK(panels.GetTopPanel()->name == "GameLevelDescPanel");
    CHECK(map().curSelectLevelId == -2);
    CHECK(!seen("specailGuidShader"));
    back();

    for (const double jump : {-86400.0, 30 * 86400.0}) {  // it comes once, and stays whatever the clock says
        clock.setForward(jump);
        open(0.2);
        CHECK(!seen("liuxing_left"));
        CHECK(!map().isInForce);
        CHECK(text("levelName") == "年兽的宝藏");
    }
}

// Its shade takes all touches and the back key waits for it, so a guide outside the screen locked the game.
TEST_CASE_FIXTURE(Specials, "the guide comes into sight when the player has moved the map away before it began") {
    reach(6);
    ModelLevel_Gamelevel::Show(false, false);
    map().ResetLevelShowPosition(20, false);
    seconds(4);
    REQUIRE(map().isInForce);
    REQUIRE(std::abs(part("specialGuide").worldPosition().y) < 0.7);
    tap("specialGuide");
    CHECK(!map().isInForce);
}

TEST_CASE_FIXTURE(Specials, "once entered, one is gone for good and another becomes a gas station") {
    reach(13);
    open(1);
    CHECK(!map().isInForce);  // the player is past the first
    playAndReturn(6);
    CHECK(!seen("special6"));
    playAndReturn(13);  // a refresh after one has vanished
    CHECK(!seen("special6"));
    CHECK(part("special13").child("gasStation")->shown());

    open();
    int petScreens = 0;
    for (int i = 0; i < 20; ++i) {
        tap("special13");
        if (UIPetMain::isOpen()) {
            CHECK(!map().node().shown());
            ++petScreens;
            back();
        }
    }
    CHECK(petScreens > 0);
    CHECK(game.asked.find("hero") != std::string::npos);
    CHECK(game.asked.find("weapon") != std::string::npos);
    CHECK(panels.GetTopPanel() == &map().node());
}

TEST_CASE_FIXTURE(Specials, "the saucer offers the hero's companion, then a pet that is missing") {
    const OpenEggParam first = UFO::eggOnOffer();
    CHECK(first.requireItemId == ItemID::Pet1);
    give(first.fragmentId, 3);
    CHECK(UFO::eggOnOffer().fragmentCout == first.fragmentCout - 3);
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        give(ItemID::Pet1 + i, ItemID::Pet1 + i != ItemID::Pet3);
    CHECK(UFO::eggOnOffer().requireItemId == ItemID::Pet3);
    give(ItemID::Pet3, 1);
    CHECK(UFO::eggOnOffer().requireItemId == ItemID::Pet1);
    CHECK(UFO::eggOnOffer().fragmentCout == -1);
}
