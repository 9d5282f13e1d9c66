#include "game/run_screens/GamePauseUI.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/RunTally.h"
#include "game/sdk/SDKManager.h"
#include "game/shop/NoticeInfoUI.h"
#include "game/ui/UIManager.h"

using Data = GameDataManager;
static constexpr int RUNNING = 1, PAUSED = 2;  // of the cell Game_Status
static constexpr float COUNTS_UP = 0.3f;       // seconds

void GamePauseUI::Show() { open(Depth::Dialog); }

// Not in started(): the same screen is shown again after a detour to an upgrade screen.
void GamePauseUI::enabled() {
    NimUIInterface::instance->setGameRunPause(true);
    SDKManager::channel().OnGamePause();
    Data::setVal(G_DataType::Game_Status, PAUSED);
}
void GamePauseUI::started() {
    LoadingInGame::Prepare();
    const int level = Data::getVali(G_DataType::Game_Level);
    btnAgain->setActive(level >= ENDLESS && LevelStart::ofMap());  // special levels are entered by their own doors
    if (!btnAgain->active())
        btnHome->setLocalPosition({0, btnHome->localPosition().y, 0});
    RefreshInfo();
    mInfo->Init(Name, NoticeFrom::GamePause, &GamePauseUI::Show);
    NimUIInterface::gameInterface->OnGamePauseUI(true);
}
void GamePauseUI::removed() { NimUIInterface::gameInterface->OnGamePauseUI(false); }

void GamePauseUI::RefreshInfo() {
    NimUIInterface::gameInterface->CalcScore();  // the score cell is brought up to date only on request
    tally->RefreshInfo(COUNTS_UP);
}

void GamePauseUI::OnClose() {
    close();
    NimUIInterface::instance->setGameRunPause(false);
    Data::setVal(G_DataType::Game_Status, RUNNING);
}
void GamePauseUI::OnAgain() {
    const int played = Data::getVali(G_DataType::Game_Level);
    const Row<LittleLevelData> level = played < 0 ? nullptr : ModelLevel_ReadDatas::Alldata->GetLittleLevelData(levelOf(played));
    if (level && !LevelStart::begin(*level))
        return UIManager::instance->showAlertTip("体力不足");
    leaveTo(LoadingInGame::Start_Game);
}
void GamePauseUI::OnRestartGame() { leaveTo(LoadingInGame::Menu); }

// The run stays paused while the next scene loads: nobody may fall now and be asked for his result.
void GamePauseUI::leaveTo(int place) {
    NewYearActivityManager& boss = NewYearActivityManager::current();
    boss.setCurQuenthBlood(boss.CurQuenthBloodMax());
    close();
    GameRunUI::Hide(false);
    DataController::instance->SaveGameData();
    LoadingInGame::Show(place);
}

void GamePauseUI::describe(Description<GamePauseUI>& d) {
    using T = GamePauseUI;
    CHILDREN(d, tally);
    d.child("rlNote", &T::mInfo);
    CHILDREN(d, btnAgain, btnHome);
    MESSAGES(d, OnAgain, OnRestartGame);
}
