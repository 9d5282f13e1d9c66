#include "game/run_screens/GamePauseUI.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UnsettledRun.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/RunTally.h"
#include "game/sdk/SDKManager.h"
#include "game/shop/NoticeInfoUI.h"
#include "game/shop/PropShopUI.h"

using Data = GameDataManager;
static constexpr float COUNTS_UP = 0.3f;  // seconds

void GamePauseUI::Show() { open(Depth::Dialog); }

// Not in started(): the same screen is shown again after a detour to an upgrade screen.
void GamePauseUI::enabled() {
    NimUIInterface::instance->setGameRunPause(true, this);
    SDKManager::channel().OnGamePause();
    Data::setStatus(GameStatus::Paused);
}
void GamePauseUI::started() {
    LoadingInGame::Prepare();
    RefreshInfo();
    mInfo->Init(Name, NoticeFrom::GamePause, {this, &GamePauseUI::onBackEvt});
    NimUIInterface::gameInterface->OnGamePauseUI(true);
}
void GamePauseUI::removed() { NimUIInterface::gameInterface->OnGamePauseUI(false); }

void GamePauseUI::RefreshInfo() {
    NimUIInterface::gameInterface->CalcScore();  // the cell Score_Game is only computed on request
    tally->RefreshInfo(COUNTS_UP);
}

void GamePauseUI::OnClose() {
    close();  // which ends the run's pause
    Data::setStatus(GameStatus::Running);
}
void GamePauseUI::OnClickPropShop() { PropShopUI::Show(); }
void GamePauseUI::onBackEvt() {
    if (GameRunUI::instance)
        GameRunUI::Show();
    Show();
}

// The run stays paused while the next scene loads, so that the hero can't die now and open a result screen.
void GamePauseUI::OnRestartGame() {
    NewYearActivityManager& boss = NewYearActivityManager::current();
    boss.setCurQuenthBlood(boss.CurQuenthBloodMax());
    NimUIInterface::instance->stopRun();
    close();
    GameRunUI::Hide(false);
    UnsettledRun::bookWin();
    DataController::instance->SaveGameData();
    LoadingInGame::Show(LoadingInGame::Menu);
}

void GamePauseUI::describe(Description<GamePauseUI>& d) {
    using T = GamePauseUI;
    CHILDREN(d, tally);
    d.child("rlNote", &T::mInfo);
    MESSAGES(d, OnRestartGame, OnClickPropShop);
}
