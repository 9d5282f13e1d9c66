/*
 * Plays through what follows a run: the result screen with its stars, the lists of rewards, the
 * growth line, and the offers that may come instead. The fixture's result() ends a run and shows
 * its outcome, pass() moves the time on, and collect() takes a list that is up. Wallet, items and
 * game.went then tell what was granted and where the player was sent. Since the stars come over
 * time, most cases check both the moment before the rewards are up and the one after, and that
 * leaving or returning grants nothing twice.
 */
#include "game/core/G_DataType.h"
#include "game/core/PendingRewards.h"
#include "game/facade/GameUIManager.h"
#include "game/level_map/ExpChangePlayPanel.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "tests/game/level_map/LevelScreensFixture.h"
#include <doctest/doctest.h>

namespace {
struct Result : LevelScreensFixture {
    static constexpr double ALL_STARS = 3.6;  // seconds until their rewards are up
    // Needs the list to be on top already and ends the case otherwise. The 1.2 seconds after the
    // tap let the list go and the next screen come, so callers can check top() at once.
    void collect() {
        REQUIRE(top() == LevelOverRewardUI::Name);
        tap("btnCollect");
        pass(1.2);
    }
    std::string stars() { return all("spStar1") + all("spStar2") + all("spStar3"); }
};
}  // namespace

TEST_CASE_FIXTURE(Result, "a win is handed over step by step: stars, their rewards, the growth line") {
    // These 40 were picked up on the run and are in the wallet as soon as the result shows, before
    // any star.
    GameDataManager::setVal(G_DataType::Coin_Collection, 40);
    GameDataManager::setVal(G_DataType::Score_Game, 0, 1250);
    GameDataManager::setVal(G_DataType::Collect_Fragment, 3, 2);
    result(1, 30);
    GameLevelOverUI::Show();  // told twice, it counts once
    CHECK(wallet() == "40 0 0");
    CHECK(owned(1043) == 2);
    // After 0.9 seconds one star is up, and the back key doesn't leave yet.
    pass(0.9);
    CHECK(stars() == "star_big ");
    CHECK(all("spFlag") == "reached ");
    CHECK(all("spLogo").starts_with("rune_red coin"));
    back();
    CHECK(game.went == "");

    pass(ALL_STARS - 0.9);
    CHECK(text("labScore") == "1250");
    CHECK(all("spFlag") == "reached reached reached ");
    back();
    // The back key doesn't grant the list by itself; the wallet moves with the tap in collect():
    // 40 + 100 coins, 5 and 1 of the others.
    CHECK(wallet() == "40 0 0");
    collect();
    CHECK(wallet() == "140 5 1");
    CHECK(tips().find("获得金币 x 100\n获得钻石 x 5") != std::string::npos);

    // Three stars in the first level are two train levels; the bar once counted only one.
    REQUIRE(top() == ExpChangePlayPanel::Name);
    pass(2);
    CHECK(text("CurTrainLevel") == "3");
    back();
    CHECK(text("btnLeft") == "精英训练");
    tap("btnLeft");  // whether that screen opens or not, this one stays
    CHECK(panels.IsShown(GameLevelOverUI::Name));
    // The second Show() must not count as another challenge.
    CHECK(level(1).ChallengeTimes() == 1);
}

TEST_CASE_FIXTURE(Result, "who leaves while the stars still come gets their rewards as he goes, once") {
    VipManager::instance->levelUp();
    result(1, 20);
    // He leaves 0.4 seconds in, long before ALL_STARS. The full time is then let pass, to show
    // that nothing left over from the screen grants or opens anything more.
    pass(0.4);
    tap("btnRight");
    pass(ALL_STARS);
    CHECK(game.went == "map;");
    CHECK(top() == "");
    CHECK(wallet() == "100 5 0");
    // Finds nothing left to pay, since leaving has settled it.
    PendingRewards::collectAll();
    CHECK(wallet() == "100 5 0");
    // The 7 points are the VIP's own reward for a win, beside those of the stars.
    CHECK(owned(ItemID::Physical) == 7);
}

// A level beside the trail ticked its rewards as paid, and then gave them again.
TEST_CASE_FIXTURE(Result, "what earlier stars have brought is ticked, except where each win brings it") {
    // Level 1 pays on its first win and is ticked on the second; -2 pays on both and so may show
    // no tick on either.
    for (const int id : {1, -2})
        for (int win = 0; win < 2; ++win) {
            CAPTURE(id);
            CAPTURE(win);
            // Read before the result shows, as anything granted from there on must count as a
            // change.
            const std::string before = wallet();
            result(id, 30);
            // The ticks are read before the stars come: they tell what earlier wins have brought,
            // not this one.
            const bool ticked = all("paid") != "";
            pass(ALL_STARS);
            // A win that brings nothing may open no list, and collect() would then end the case.
            if (top() == LevelOverRewardUI::Name)
                collect();
            CHECK(ticked == (wallet() == before));
            GameLevelOverUI::close();
        }
}

TEST_CASE_FIXTURE(Result, "a failure shows the stars won before, and the level can be tried again for nothing") {
    level(1).SaveStar(2);
    give(ItemID::Physical, 5);
    // Eight failures in a row, as the way back into the level isn't the same each time: some tries
    // lead past another page first, others don't.
    for (int time = 0; time < 8; ++time) {
        result(1, -1);
        pass(0.5);
        CHECK(stars() == "");
        CHECK(all("spFlag") == "reached reached ");
        CHECK(text("btnRight") == "精英训练");
        tap("btnLeft");
        // Takes the prompt out before calling it, so the next round can't answer an old one.
        std::exchange(game.prompted, {})();
        CHECK(game.went.ends_with("again;"));
        CHECK(top() == "");
    }
    // At least one try went by page 7, and at least two followed each other without a detour.
    CHECK(game.went.find("page 7") != std::string::npos);
    CHECK(game.went.find("again;again;") != std::string::npos);
    // Eight tries at a level that costs energy, and the 5 points are untouched.
    CHECK(owned(ItemID::Physical) == 5);
    result(1, -1);
    back();
    CHECK(game.went.ends_with("map;"));
}

TEST_CASE_FIXTURE(Result, "each win brings a VIP his reward once, also when he becomes one on this screen") {
    ServerData server;
    // 0 lets the offers show, 1 holds them back.
    server.apply(R"({"status": 1, "param": {"ShowBtUI": 0}})");
    result(1, -1);
    pass(0.4);
    settings.set("payments=refuse");
    tap("vipButton");
    CHECK(VipManager::instance->getVipLevel() == 0);
    back();

    settings.set("payments=grant");
    result(1, 10);
    // Two lists follow: the win's own, and after the tap on the VIP button the one he has just
    // earned.
    pass(ALL_STARS);
    collect();
    tap("vipButton");
    pass(0.5);
    collect();
    CHECK(owned(ItemID::Physical) == 7);
    CHECK(text("vipButton") == "");
    back();

    // The second win brings the VIP's 7 again, 14 in all, but not the first star's 100 coins. One
    // list is enough, so the result screen is on top after it.
    result(1, 10);
    pass(ALL_STARS);
    collect();
    CHECK(top() == GameLevelOverUI::Name);
    CHECK(owned(ItemID::Physical) == 14);
    CHECK(wallet() == "100 0 0");
}

TEST_CASE_FIXTURE(Result, "the bar of the growth line ends where the player stands") {
    struct Case {
        const char* what;
        int to;
        float end;
        std::string level;
        float fill;
    };
    // The end is counted from the level the bar starts in, here 4. 1.2 is one whole level and a
    // fifth: 4 + 1 = 5, filled to 0.2. 0.995 must not be rounded up to a level. The last end, 2,
    // stays at 5 with a full bar, for there is no level to roll over into.
    const Case cases[] = {
        {"a level and a fifth", 5, 1.2f, "5", 0.2f},
        {"exactly a level", 5, 1, "5", 0},
        {"nearly one: no step too far", 4, 0.995f, "4", 0.995f},
        {"the highest ends full", 5, 2, "5", 1},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        ExpChangePlayPanel::Show(4, c.to, 0.5f, c.end);
        pass(1.5);
        CHECK(text("CurTrainLevel") == c.level);
        CHECK(ExpChangePlayPanel::instance->node().below("RationSprite")->component<Sprite>()->fill == doctest::Approx(c.fill));
    }
}

TEST_CASE_FIXTURE(Result, "after a run comes the offer of what was met in it, else its result") {
    ServerData server;
    struct Case {
        const char* what;
        int level, weapon, pet;
        bool offers;
        std::string opens;
    };
    // Level 0 stands for the endless run, which has a result screen of its own. Where both a
    // weapon and a pet were met, the weapon wins. An unknown pet or forbidden offers fall back to
    // the plain result.
    const Case cases[] = {
        {"a level", 1, 0, 0, true, "GameLevelOverPanel"},
        {"the endless run", 0, 0, 0, true, "ScoreCountUI"},
        {"the weapon goes first", 1, 1, 5, true, "CollectWeaponUI"},
        {"a pet by its number", 0, 0, 5, true, "NoticeBuyPetUI"},
        {"a pet that no table knows", 1, 0, 45, true, "GameLevelOverPanel"},
        {"the publisher allows none", 1, 1, 5, false, "GameLevelOverPanel"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // Set before the run ends, as the choice is made in TryShowResult(). Doubled braces are
        // the format's way to write a single one.
        server.apply(textOf(R"({{"status": 1, "param": {{"ShowBtUI": {}}}}})", int(!c.offers)));
        ended(c.level, -1);
        GameDataManager::setVal(G_DataType::Tmp_Data2, c.weapon);
        GameDataManager::setVal(G_DataType::Tmp_Data3, c.pet);
        GameUIManager::TryShowResult();
        CHECK(top() == c.opens);
        // Whatever opened is hidden, so the next case doesn't find it on top.
        panels.HidePanel(top(), true);
    }
}
