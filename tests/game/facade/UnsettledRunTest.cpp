#include "game/facade/UnsettledRun.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/RunChoice.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/level_map/rules/LevelStart.h"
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
