#include "game/facade/UnsettledRun.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/RunChoice.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/Revival.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

namespace {
constexpr int FOUND = 100'000;  // far more coins than the level brings

struct WonRun : MenuFixture {
    UnsettledRun run;

    WonRun() {
        frames();  // DataController has started
        ItemManager::instance->SetItemCount(ItemID::Physical, 100);
        REQUIRE(LevelStart::begin(*ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(1))));
        UnsettledRun::begin();
        GameDataManager::setVal(G_DataType::Game_Result, 1);
        UnsettledRun::keepWin();
        GameDataManager::setVal(G_DataType::Coin_Collection, FOUND);
    }
    static int coinsAtNextStart() {
        const int before = ItemManager::instance->count(ItemID::Coin);
        UnsettledRun::bookKeptWin();
        return ItemManager::instance->count(ItemID::Coin) - before;
    }
};
}  // namespace

TEST_CASE_FIXTURE(WonRun, "what he picks up between the goal and quitting is his at the next start, once") {
    UnsettledRun::atQuit();
    CHECK(coinsAtNextStart() >= FOUND);
    CHECK(coinsAtNextStart() == 0);
}
TEST_CASE_FIXTURE(WonRun, "a win that was settled isn't booked again") {
    UnsettledRun::settle();
    UnsettledRun::atQuit();
    CHECK(coinsAtNextStart() == 0);
}
TEST_CASE_FIXTURE(WonRun, "a win against the holiday boss brings his chest and the next boss, once") {
    const NewYearActivityManager& boss = NewYearActivityManager::current();
    const QuenthRwdVO first = boss.GetCurQuenthRwdVO().front();
    REQUIRE(first.ID == ItemID::Coin);
    GameDataManager::setVal(G_DataType::Coin_Collection, 0);
    RunChoice{RunChoice::HolidayBoss}.begin();
    UnsettledRun::keepWin();
    CHECK(coinsAtNextStart() == first.Num);
    CHECK(coinsAtNextStart() == 0);
    CHECK(boss.CurQuenthLevel() == 1);
}
TEST_CASE_FIXTURE(WonRun, "a lost fight against the holiday boss counts once, also if it ends at the offer to revive") {
    NewYearActivityManager& boss = NewYearActivityManager::current();
    const auto fall = [&](int hitPoints) {
        boss.setCurQuenthBlood(boss.CurQuenthBloodMax() - hitPoints);
        GameDataManager::setVal(G_DataType::Kill_NPC, 0);
        Revival::offer();
    };
    UnsettledRun::settle();
    RunChoice{RunChoice::HolidayBoss}.begin();
    fall(100);
    SUBCASE("there") {}
    SUBCASE("after a revival") { fall(200); }
    SUBCASE("after its result") {
        fall(300);
        boss.settle(false, 0);
    }
    const int taken = boss.CurQuenthBloodMax() - boss.CurQuenthBlood();
    const int counted = boss.CurQuenthExp();
    for (int start = 0; start < 2; ++start) {
        UnsettledRun::bookKeptWin();
        CHECK(boss.CurQuenthExp() == counted + taken * boss.GetQuenthVOByIndex()->ExpRatBoss);
    }
}
TEST_CASE_FIXTURE(WonRun, "after a revival, the holiday boss's fight counts once, however it ends") {
    NewYearActivityManager& boss = NewYearActivityManager::current();
    constexpr int TAKEN = 100;
    UnsettledRun::settle();
    RunChoice{RunChoice::HolidayBoss}.begin();
    UnsettledRun::begin();
    const int need = boss.CurQuenthExpNeed(), counted = TAKEN * boss.GetQuenthVOByIndex()->ExpRatBoss;
    REQUIRE(counted < need);
    boss.setCurQuenthBlood(boss.CurQuenthBloodMax() - TAKEN);
    GameDataManager::setVal(G_DataType::Kill_NPC, 0);
    Revival::offer();
    Revival::grant();
    boss.setCurQuenthBlood(boss.CurQuenthBlood() - TAKEN);
    bool won = false;
    SUBCASE("he goes home") { GamePauseUI::open()->OnRestartGame(); }
    SUBCASE("he closes the game") { UnsettledRun::atQuit(); }
    SUBCASE("he wins and closes the game") {
        won = true;
        UnsettledRun::keepWin();
        UnsettledRun::atQuit();
    }
    SUBCASE("he wins and sees the result") {
        won = true;
        UnsettledRun::keepWin();
        DataController::instance->SaveGameData();
        boss.settle(true, 0);
    }
    for (int start = 0; start < 2; ++start) {
        UnsettledRun::bookKeptWin();
        CHECK(boss.CurQuenthLevel() == int(won));
        CHECK(boss.CurQuenthExp() == (won ? 0 : counted));
    }
}
