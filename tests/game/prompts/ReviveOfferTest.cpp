/*
 * Lets the hero fall and follows what the revival prompt offers him: diamonds, a free revival for
 * a VIP, a video, or a way that the caller brings along. The effect is read from the count of
 * revivals, the diamonds left and the page on top. The page's methods are called directly where a
 * press has to come at a moment at which the buttons might not allow it. Two tests let a day pass
 * below an open prompt, which then has to renew its offer by itself.
 */
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/G_DataType.h"
#include "tests/game/run_screens/FallFixture.h"
#include <doctest/doctest.h>

namespace {
// The beginner's test takes FallFixture without this value, and there the prompt leads into the
// guide.
struct Fallen : FallFixture {
    Fallen() { DataController::setValue(DataController::K_Die_time, 5); }
};
}  // namespace

TEST_CASE_FIXTURE(Fallen, "a revival costs ten diamonds, once") {
    struct Case {
        std::string what, payments;
        int diamonds, left, revivals;
    };
    // Nine diamonds end as 69 after one revival: the granted payment brings 70, and the price of
    // ten goes off.
    const Case cases[] = {
        {"just enough", "refuse", 10, 0, 1},
        {"enough for two", "refuse", 25, 15, 1},
        {"topped up", "grant", 9, 69, 1},
        {"too few", "refuse", 9, 9, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        settings.set("payments=" + c.payments);
        give(ItemID::Diamond, c.diamonds);
        game.revivals = 0;
        fall();
        CHECK(paused());
        NoteUpgradeUI& offer = *NoteUpgradeUI::instace;
        // Both presses come before a frame has passed. With 25 diamonds a second charge would
        // leave 5 instead of 15.
        offer.OnLeft();
        offer.OnLeft();  // two fingers in one frame
        frames();
        CHECK(owned(ItemID::Diamond) == c.left);
        CHECK(game.revivals == c.revivals);
        CHECK(paused() == !c.revivals);
    }
    // The fixture's count is set to zero in each case, but this one runs on: three of the four
    // falls ended in a revival.
    CHECK(GameDataManager::getVali(G_DataType::Resurrect_Count) == 3);
    back();
    CHECK(top() == "ScoreCountUI");
}

TEST_CASE_FIXTURE(FallFixture, "a beginner is led through a free level to his revival, and never left in the guide") {
    settings.set("payments=refuse");
    fall();
    back();
    REQUIRE(top() == "NoteUpgradeUI");
    tap("button2");
    seconds(0.6);
    back();
    REQUIRE(top() == "RolePropertyPanel");
    tap("btnLevelUp");
    CHECK(level(ItemID::Role1) == 2);
    seconds(0.6);
    back();
    seconds(0.6);
    SUBCASE("with diamonds") {
        give(ItemID::Diamond, 10);
        tap("button1");
        CHECK(game.revivals == 1);
        fall();
    }
    SUBCASE("without") { tap("button1"); }
    tap("btnClose");
    CHECK(top() == "ScoreCountUI");
}

TEST_CASE_FIXTURE(Fallen, "a VIP revives for nothing as often a day as his level allows") {
    fall();
    CHECK(!seen("vipLabel"));
    NoteUpgradeUI::instace->ClosePage();
    vip.VipLevelUpToLevel(1);
    fall();
    CHECK(text("vipLabel") == "免费复活");
    tap("btnFree");
    CHECK(game.revivals == 1);
    // Level 1 allows one free revival a day, so the second fall shows no label until 86400
    // seconds, a whole day, have passed.
    fall();
    CHECK(!seen("vipLabel"));
    clock.pass(86400);  // he leaves the prompt open over night
    seconds(1);
    CHECK(text("vipLabel") == "免费复活");
}

TEST_CASE_FIXTURE(Fallen, "a video takes the place of the diamonds, and nothing closes the prompt while it plays") {
    scene.templates.copy("world/services", scene.stage.root());
    OrrinSDKAssist::InitSDK();
    seconds(4);
    give(ItemID::Diamond, 10);
    fall();
    CHECK(!seen("button1"));
    tap("objAndroidVideoBtn");
    NoteUpgradeUI::instace->OnClose();
    NoteUpgradeUI::instace->OnLeft();
    seconds(1);
    back();
    CHECK(game.revivals == 0);
    seconds(3);
    CHECK(game.revivals == 1);
    CHECK(owned(ItemID::Diamond) == 10);
    CHECK(top() == "GameRunUI");
}

TEST_CASE_FIXTURE(Fallen, "a prompt that is left open over night offers the new day's video") {
    scene.templates.copy("world/services", scene.stage.root());
    OrrinSDKAssist::InitSDK();
    seconds(4);
    // Uses up the day's videos for this prompt, so that it has to fall back on the diamond button.
    while (OrrinSDKAssist::isADVideoOpen(IosVideoType::复活界面)) {
        OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::复活界面), ItemID::Diamond, 1, {});
        seconds(6);
    }
    fall();
    REQUIRE(seen("button1"));
    clock.pass(86400);
    seconds(1);
    tap("objAndroidVideoBtn");
    seconds(4);
    CHECK(game.revivals == 1);
}

TEST_CASE_FIXTURE(Fallen, "a caller's own way to revive is all that the button does") {
    int calls = 0;
    give(ItemID::Diamond, 10);
    prompt(NoteUIType::Role, ItemID::Role1, ShowReason::Resurrect, [&] { ++calls; });
    tap("button1");
    CHECK(calls == 1);
    CHECK(owned(ItemID::Diamond) == 10);
}
