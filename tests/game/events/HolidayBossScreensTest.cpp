#include "engine/base/Settings.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Skeleton2D.h"
#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/events/holiday/NewYearActivityBuyPanel.h"
#include "game/events/holiday/NewYearActivityHelpPanel.h"
#include "game/events/holiday/NewYearActivityPanel.h"
#include "game/events/holiday/NewYearActivityResultPanel.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/events/rules/QuenthVO.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "tests/game/activities/ActivityFixture.h"
#include <doctest/doctest.h>

namespace {
using Page = NewYearActivityPanel;
using Result = NewYearActivityResultPanel;

// Counts the loadings that the screens ask for.
struct Ways : ModelLevelImpl {
    int fights = 0, maps = 0;
    void GameLevelDescPlay(bool) override { ++fights; }
    void NextLevel() override { ++maps; }
};

struct Holiday : ActivityFixture {
    Ways ways;
    NewYearActivityManager& boss = NewYearActivityManager::current();
    int called = 0;

    Holiday() { ModelLevel_Interface::RegisterGame_UI_Connector(ways); }
    void visit() {
        PlayerUtils::Save("Is_First_Show_NewYearActivity", 1);
        Page::Show();
    }
    std::string bossPlays() { return part("boss").component<Skeleton2D>()->playing(); }
    void lose(int hitPointsTaken, int minions) {
        boss.setCurQuenthBlood(boss.CurQuenthBloodMax() - hitPointsTaken);
        GameDataManager::setVal(G_DataType::Kill_NPC, minions);
        Result::Show(false, [this] { ++called; });
    }
};
}  // namespace

TEST_CASE_FIXTURE(Holiday, "each holiday boss is summoned once, in its colour, and the page is locked meanwhile") {
    visit();
    CHECK(bossPlays() == "zhaohuan_huangsejingling");
    back();
    REQUIRE(top() == Page::Name);
    seconds(3);
    back();
    REQUIRE(top() == "");
    visit();
    CHECK(bossPlays() == "daiji_huangsejingling");
    back();
    boss.setCurQuenthLevel(1);
    visit();
    CHECK(bossPlays() == "zhaohuan_lansejingling");
}

TEST_CASE_FIXTURE(Holiday, "the first visit's two arrows end by themselves, or sooner when they are tapped away") {
    Page::Show();
    seconds(part("boss").component<Skeleton2D>()->duration(4) + 0.6);
    back();
    REQUIRE(top() == Page::Name);
    SUBCASE("waiting") { seconds(6.5); }
    SUBCASE("tapping") {
        tap("BtnGuideQuick");
        seconds(0.9);
        tap("BtnGuideQuick");
        seconds(0.4);
    }
    back();
    CHECK(top() == "");
}

TEST_CASE_FIXTURE(Holiday, "the fight with the holiday boss costs its energy, and without that nothing starts") {
    const int need = boss.GetCurPhysicalNeed();
    give(ItemID::Physical, need - 1);
    visit();
    seconds(3);
    tap("btnEnter");
    CHECK(top() == "AddPhysiclePanel");
    CHECK(ways.fights == 0);
    seconds(0.5);
    back();
    give(ItemID::Physical, need);
    press("btnEnter");
    CHECK(ways.fights == 1);
    CHECK(owned(ItemID::Physical) == 0);
    CHECK(GameDataManager::getVali(G_DataType::Game_Level) == HOLIDAY_BOSS);
}

TEST_CASE_FIXTURE(Holiday, "lost fights add up to a completed level, and only that is rewarded") {
    const QuenthVO first = *boss.GetQuenthVOByIndex();
    lose(1000, 5);
    CHECK(boss.CurQuenthExp() == 1000 * first.ExpRatBoss + 5 * first.ExpRatFreak);
    CHECK(boss.CurQuenthBlood() == first.BossHP);
    back();
    REQUIRE(top() == Result::Name);
    while (text("LabFight").empty())
        frames();
    tap("BtnFight");  // He has tapped there all through the show.
    CHECK(called == 0);
    seconds(1);
    CHECK(text("LabFight") == "重新挑战");
    tap("BtnFight");
    CHECK((called == 1 && ways.fights == 1 && ways.maps == 0));
    CHECK(owned(ItemID::Coin) == 0);

    lose(first.BossHP - 1, 0);
    CHECK((boss.CurQuenthLevel() == 1 && boss.CurQuenthExp() == 0));
    seconds(10);
    CHECK(owned(ItemID::Coin) == first.vecRewardLsts[0][0].Num);
    tap("BtnFight");
    CHECK((called == 2 && ways.fights == 1 && ways.maps == 1));
}

TEST_CASE_FIXTURE(Holiday, "a win is settled once, and its reward outlives a kill before the chest opens") {
    const int coins = boss.GetCurQuenthRwdVO().front().Num;
    Result::Show(true, {});
    Result::Show(true, {});
    CHECK(boss.CurQuenthLevel() == 1);
    CHECK(owned(ItemID::Coin) == 0);
    SUBCASE("killed") {}
    SUBCASE("watched") { seconds(10); }
    PendingRewards::collectAll();  // as the next start does
    CHECK(owned(ItemID::Coin) == coins);
}

TEST_CASE_FIXTURE(Holiday, "the chest on the entry page holds what the win brings") {
    const auto shown = [&] {
        std::string words;
        part("chest").eachBelow<Label>([&](const Label& label) { words += label.text() + " "; });
        return words;
    };
    for (int level = 0; level < 8; ++level) {
        CAPTURE(level);
        visit();
        const std::string promised = shown();
        seconds(5);
        back();
        visit();
        CHECK(shown() == promised);
        seconds(5);
        back();
        Result::Show(true, {});
        CHECK(shown() == promised);
        seconds(10);
        tap("BtnFight");
        Result::close();
    }
}

TEST_CASE_FIXTURE(Holiday, "help calls back once, whether it is accepted or declined, and stays while it cannot be given") {
    const auto offer = [&](EQuenthHelpType kind) { NewYearActivityHelpPanel::Show(kind, [this] { ++called; }); };
    SUBCASE("waking") {
        offer(EQuenthHelpType::RoleWakeUp);
        press("btnAccept");
        CHECK(ItemManager::instance->level(ItemID::Role1) == 6);
    }
    SUBCASE("the pack") {
        offer(EQuenthHelpType::None);
        const std::string named = text("labDescTxt");
        press("btnAccept");
        CHECK(told(("获得" + named + " 5个").c_str()));
        CHECK(owned(ItemID::PAOZHU) == 5);
    }
    SUBCASE("a pet that is owned") {
        give(ItemID::Pet2, 1);
        offer(EQuenthHelpType::BuyPet);
        press("btnAccept");
        CHECK((called == 0 && owned(ItemID::Pet2) == 1));
        back();
    }
    CHECK(top() == "");
    CHECK(called == 1);
}

TEST_CASE_FIXTURE(Holiday, "firecrackers are sold while the run is held") {
    give(ItemID::Diamond, 10);
    NewYearActivityBuyPanel::Show();
    CHECK(NimUIInterface::instance->getGamePauseState());
    press("btnSingle");
    CHECK(told("获得爆竹 1个!"));
    CHECK((owned(ItemID::Diamond) == 0 && owned(ItemID::PAOZHU) == 1));
    SUBCASE("topped up") {
        press("btnPack");
        CHECK((owned(ItemID::Diamond) == 20 && owned(ItemID::PAOZHU) == 6));
    }
    SUBCASE("refused") {
        Settings::current().set("payments=refuse");
        press("btnPack");
        CHECK(owned(ItemID::PAOZHU) == 1);
    }
    back();
    CHECK_FALSE(NimUIInterface::instance->getGamePauseState());
}

TEST_CASE_FIXTURE(Holiday, "help names the price that accepting it takes") {
    const auto priceOf = [&](EQuenthHelpType kind) {
        NewYearActivityHelpPanel::Show(kind, {});
        return text("labPrice");
    };
    CHECK(priceOf(EQuenthHelpType::BuyPet) == "免费");
    CHECK(priceOf(EQuenthHelpType::RoleWakeUp).ends_with("元"));
    for (const EQuenthHelpType kind : {EQuenthHelpType::BuyWeapon, EQuenthHelpType::None}) {
        CAPTURE(kind);
        give(ItemID::Coin, 100'000);
        give(ItemID::Diamond, 100'000);
        const std::string named = priceOf(kind);
        press("btnAccept");
        CHECK(named == std::to_string(200'000 - owned(ItemID::Coin) - owned(ItemID::Diamond)));
    }
}
