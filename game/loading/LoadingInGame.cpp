#include "game/loading/LoadingInGame.h"
#include "engine/app/Game.h"
#include "engine/app/Scenes.h"
#include "engine/base/Logging.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/RunChoice.h"
#include "game/events/holiday/NewYearActivityPanel.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UIPanelNames.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/loading/LoadingBar.h"
#include "game/run_screens/GameRunUI.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/StepLoggers.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/UIManager.h"
#include "game/weapons/WeaponPropertyPanel.h"

static constexpr const char* SCENES[] = {"world/run", "world/menu", "world/menu", "world/arena", "world/battle"};  // by flag, from 1
static constexpr float SHARE_OF_GAME = 0.3f;  // of the bar: what the run or battle prepares once its scene is there

void LoadingInGame::Show(int flag) {
    if (flag < Start_Game || flag > Start_PVE)
        return logError("the loading screen knows no scene {}", flag);
    DataController::instance->isGoGame = flag;
    open();
}
void LoadingInGame::Prepare() { UIManager::instance->Prepare(Name); }

static bool leadsToGame() {
    return DataController::instance->isGoGame != LoadingInGame::Next_Level && DataController::instance->isGoGame != LoadingInGame::Menu;
}

void LoadingInGame::started() {
    const int flag = DataController::instance->isGoGame;
    UIMusicManager::instance->Stop();
    isNewYearActivity = flag == Next_Level && RunChoice::current().kind == RunChoice::HolidayBoss;
    DataController::instance->IsNextLevel = flag == Next_Level;
    NimUIInterface::instance->clearRequests();
    if (leadsToGame()) {
        UIManager::instance->closeOthers(Name);  // no screen may lead back into the menus while the run begins
        DevieceLogManager::SendLoadingGameStep();
        leaveMenus();
        prepareGame();
        if (flag == Start_Game)
            UIManager::instance->Prepare(NimUIInterface::hasOlderMenus() ? UIPanelNames::GameRunPanel : GameRunUI::Name);
    } else {
        GameRunUI::close();
        prepareMenu();
    }
    Scenes::current().load(SCENES[flag - Start_Game]);
}

void LoadingInGame::prepareGame() const {
    if (Pictures::present())
        for (const std::string& page : pagesOfGame)
            Pictures::current().prepare("pictures/" + page);
}
void LoadingInGame::prepareMenu() {
    UIManager::instance->prepareUsualPictures();
    if (DataController::instance->IsNextLevel)
        ModelLevel_Gamelevel::Prepare();
    else
        UIManager::instance->Prepare(SelectModePanel::Name);
}

// Their figures would only cost memory.
void LoadingInGame::leaveMenus() {
    if (RolePropertyPanel::instance)
        RolePropertyPanel::instance->DestroyPanel();
    if (WeaponPropertyPanel::instance)
        WeaponPropertyPanel::instance->DestoryModel();
    UIBgMusicManager::instance->Stop();
    if (DataController::instance->isGoGame != Start_PVE) {
        DataController::instance->ResurrectCount = 0;
        GameDataManager::setVal(G_DataType::Resurrect_Count, 0);
    }
    loadData();
}
void LoadingInGame::loadData() {
    if (RunChoice::current().kind == RunChoice::Endless)
        GameDataManager::setVal(G_DataType::Distance_Highest, RankManager::instance->highestDistance);
    GameDataManager::setVal(G_DataType::Score_Highest, RankManager::instance->highestScore);
}

float LoadingInGame::progress() const {
    const float scene = Scenes::current().progress();
    return leadsToGame() ? SHARE_OF_GAME * NimUIInterface::gameInterface->Getprogress() + (1 - SHARE_OF_GAME) * scene : scene;
}

void LoadingInGame::frameStep(float) {
    const float done = progress();
    bar->show(done);
    if (Game::present())
        Game::current().renderer.warmUp();
    if (done >= 1)
        finish();
}

void LoadingInGame::finish() {
    const int flag = DataController::instance->isGoGame;
    close();
    if (flag == Start_PVE)  // Its display is there already. A run's comes later, and does the same.
        UIManager::instance->closeOthers(UIPVEGameRun::Name);
    if (leadsToGame()) {
        Scenes::current().releaseUnused();
        prepareGame();  // The run needs these at once.
    }
    NimUIInterface::instance->resumeRun();  // the run that was left may have been paused
    if (flag == Start_Game)
        NimUIInterface::gameInterface->StartAnimation();
    GameDataManager::setStatus(leadsToGame() ? GameStatus::Running : GameStatus::Menu);
    if (!leadsToGame()) {
        DataController& data = *DataController::instance;
        data.chooseHero(data.nextHero());   // who was chosen during the run sets out next
        if (PrizeCupDataManager::instance)  // a game that is never closed counts its login days here
            PrizeCupDataManager::instance->initLoginDateData();
        openMenu();
    }
    if (const auto page = NewYearActivityPanel::instance; page && RunChoice::current().kind == RunChoice::HolidayBoss)
        if (NewYearActivityPanel::isOpen() && page->curBossLevel != NewYearActivityManager::instance->CurQuenthLevel())
            page->ShowPage();
}
void LoadingInGame::openMenu() {
    if (DataController::instance->IsNextLevel) {
        UIBgMusicManager::instance->Play(false);
        ModelLevel_Gamelevel::Show(false, false);
        if (isNewYearActivity)
            NewYearActivityPanel::Show();
    } else if (std::exchange(UIPVEGameRun::isBackSelectRole, false))
        SelectModePanel::enterAdventure();
    else {
        UIBgMusicManager::instance->Play(true);
        SelectModePanel::open();
    }
}

void LoadingInGame::describe(Description<LoadingInGame>& d) {
    CHILDREN(d, bar);
    d.field("pages", &LoadingInGame::pagesOfGame);
}
