#include "game/run_screens/GameRunUI.h"
#include "game/core/GameDataManager.h"
#include "game/facade/LoadingInGame.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/run_screens/GamePauseUI.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

extern long allocations;

using Data = GameDataManager;
static constexpr int ENDLESS = -1;

struct DisplayFixture : MenuFixture {
    DisplayFixture() { ModelLevel_ReadDatas::Initialize(); }
    void run(int level) {                          // three lives, and the counters of a run that goes on
        Data::StartGame(100, 0, level, 3);
        Data::setVal(G_DataType::Health, 3);
        Data::setVal(G_DataType::Coin_Collection, 12);
        Data::setVal(G_DataType::Task_Total, 250);
        Data::setVal(G_DataType::Task_Progress, 40);
        GameRunUI::Show();
        frames(2);
    }
    bool seen(const char* name) { const Ref<Node> node = scene.stage.find(name); return node && node->shown(); }
    bool paused() { return NimUIInterface::instance->getGamePauseState(); }
};

TEST_CASE_FIXTURE(DisplayFixture, "the display follows the run, and steady frames allocate nothing") {
    run(0);
    CHECK(text("labCoin") == "12");
    CHECK(text("labTarget") == "40/250");
    Data::addVal(G_DataType::Coin_Collection, 1);
    Data::addVal(G_DataType::Distance_Game, 41.7f);
    Data::setVal(G_DataType::Task_Progress, 41);
    frames();
    CHECK(text("labCoin") == "13");
    CHECK(text("labDistance") == "41米");
    CHECK(text("labTarget") == "41/250");
    frames(30);
    const long before = allocations;
    frames(10);
    CHECK(allocations == before);
}
TEST_CASE_FIXTURE(DisplayFixture, "an endless run has no goal") {
    run(ENDLESS);
    CHECK(text("labCoin") == "12");
    CHECK(!seen("labTarget"));
}

TEST_CASE_FIXTURE(DisplayFixture, "a lost life reddens the screen, but not one that was lost while the display was hidden") {
    run(ENDLESS);
    GameRunUI::Hide(false);
    Data::setVal(G_DataType::Health, 2);
    GameRunUI::Show();
    frames(2);
    CHECK(!seen("hurtSp"));
    Data::setVal(G_DataType::Health, 1);
    frames(2);
    CHECK(seen("hurtSp"));
    seconds(2.6);
    CHECK(!seen("hurtSp"));
}

TEST_CASE_FIXTURE(DisplayFixture, "a combo is shouted from the second hit on, up to 99, and ends a second after the last") {
    run(ENDLESS);
    GameRunUI::showCombo(-1);
    CHECK(!seen("firstNum"));
    GameRunUI::showCombo(-1);
    CHECK(seen("firstNum"));
    CHECK(!seen("secondNum"));
    for (int i = 0; i < 100; ++i)
        GameRunUI::showCombo(-1);
    CHECK(seen("secondNum"));
    seconds(0.9);
    CHECK(seen("firstNum"));
    seconds(0.2);
    CHECK(!seen("firstNum"));
}

TEST_CASE_FIXTURE(DisplayFixture, "the pause holds the run until it is closed, also by the back key") {
    run(0);
    back();
    frames(30);
    CHECK(shown() == "GameRunUI GamePauseUI");
    CHECK(paused());
    back();
    frames(30);
    CHECK(shown() == "GameRunUI");
    CHECK(!paused());
    tap("btnPause");
    seconds(0.5);
    tap("btnContinue");
    CHECK(!paused());
}
TEST_CASE_FIXTURE(DisplayFixture, "who leaves a run keeps its coins once, and starts a level again only for its energy") {
    run(0);
    give(ItemID::Coin, 100);
    give(ItemID::Physical, 0);
    GamePauseUI::Show();
    seconds(0.5);
    tap("btnAgain");
    frames(15);
    CHECK(tips() == "体力不足;");
    CHECK(owned(ItemID::Coin) == 100);
    give(ItemID::Physical, 50);
    tap("btnAgain");
    CHECK(owned(ItemID::Coin) == 112);
    CHECK(owned(ItemID::Physical) < 50);
    CHECK(!GamePauseUI::instance);
    CHECK(UIManager::instance->IsShown(LoadingInGame::Name));
}
