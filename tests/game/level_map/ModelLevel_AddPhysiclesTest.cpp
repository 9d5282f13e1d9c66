/*
 * Taps the offers of the energy panel, ten points, the endless pass and VIP, and checks what the
 * player sees, pays and is told. The cases share one game, so their order matters: the last one
 * needs the pass bought in the one before.
 */
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "tests/game/level_map/MapScreenFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(MapScreenFixture, "the energy panel's two offers") {
    struct Case {
        std::string what, button;
        int energy, diamonds;
        bool topsUp;
        const char* caption;
        int diamondsLeft;
        const char* tip;
    };
    // Ten points cost 10 diamonds and the pass 300, hence the tries with 9 and 299. A top-up does
    // not spare the player the tip. After the pass is bought the panel closes, so its caption
    // reads as empty.
    const Case cases[] = {
        {"ten points", "btnRefill", 50, 25, false, "60/100", 15, ""},
        {"full", "btnRefill", 100, 25, false, "100/100", 25, "体力已达上限！;"},
        {"too dear", "btnRefill", 50, 9, false, "50/100", 9, "钻石不足!;"},
        {"paid after a top-up", "btnRefill", 50, 9, true, "60/100", 9, "钻石不足!;"},
        {"the pass is too dear", "btnEndless", 37, 299, false, "37/100", 299, "钻石不足!;"},
        {"the pass, and goodbye", "btnEndless", 37, 300, false, "", 0, ""},
        {"no second pass", "btnEndless", 37, 300, false, "37/100", 300, "体力已达上限！;"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // give sets the amount and does not add to it, so no case inherits energy or diamonds.
        give(ItemID::Physical, c.energy);
        give(ItemID::Diamond, c.diamonds);
        game.topsUp = c.topsUp;
        panels.ShowPanel(ModelLevel_AddPhysicles::Name);
        // tips is compared as a whole, so an older tip would spoil the check.
        seconds(5);  // the last tip has gone
        tap(c.button);
        seconds(0.5);
        CHECK(text("curPhys") == c.caption);
        CHECK(owned(ItemID::Diamond) == c.diamondsLeft);
        CHECK(tips() == c.tip);
    }
}

TEST_CASE_FIXTURE(MapScreenFixture, "the energy panel offers VIP until it is bought, and no second time when it is refused") {
    settings.set("payments=refuse");
    panels.ShowPanel(ModelLevel_AddPhysicles::Name);
    seconds(1);
    tap("btnVip");
    CHECK(vip.getVipLevel() == 0);
    // A change of energy gives the open panel a reason to refresh, and the refused offer must not
    // come back with it.
    give(ItemID::Physical, 50);
    frames(2);
    CHECK(text("vipLabel") == "");
    back();
    settings.set("payments=grant");
    // Opening the panel anew brings the offer back after a refusal; after a purchase it stays
    // away, as the last check shows.
    panels.ShowPanel(ModelLevel_AddPhysicles::Name);
    seconds(1);
    CHECK(text("vipLabel") == "6元 购买");
    tap("btnVip");
    CHECK(vip.getVipLevel() == 1);
    CHECK(text("vipLabel") == "");
    back();
    panels.ShowPanel(ModelLevel_AddPhysicles::Name);
    CHECK(text("vipLabel") == "");
}
