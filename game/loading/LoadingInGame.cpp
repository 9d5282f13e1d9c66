#include "game/loading/LoadingInGame.h"
#include "engine/app/Scenes.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/loading/LoadingBar.h"
#include "game/older/run/UIGameRun.h"
#include "game/sdk/RankManager.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/UIManager.h"

static constexpr const char *RUN = "world/run", *MENU = "world/menu", *BATTLE = "world/battle";
static constexpr const char* DISPLAY = "GameRunUI";  // of the run
static constexpr const char* TITLE = "SelectModePanel";
static constexpr float SHARE_OF_GAME = 0.3f;  // of the bar: what the run or battle prepares once its scene is there

void LoadingInGame::Show(int flag) {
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
    isNewYearActivity = flag == Next_Level && GameDataManager::getVali(G_DataType::Game_Level) == HOLIDAY_BOSS;
    DataController::instance->IsNextLevel = flag == Next_Level;
    if (leadsToGame()) {
        leaveMenus();
        prepareGame();
        if (flag == Start_Game) {
            UIManager::instance->Prepare(DISPLAY);
            UIGameRun::make();
        }
        Scenes::current().load(flag == Start_Game ? RUN : BATTLE);
    } else {
        UIManager::instance->HidePanel(DISPLAY, true);
        prepareMenu();
        Scenes::current().load(MENU);
    }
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
        UIManager::instance->Prepare(TITLE);
}

// Their figures would only cost memory, and the best results are told to the run.
void LoadingInGame::leaveMenus() {
    UIManager& panels = *UIManager::instance;
    panels.CallPanelFunction("RolePropertyPanel", "DestroyPanel");
    panels.CallPanelFunction("WeapPropertyPanel", "DestoryModel");
    UIBgMusicManager::instance->Stop();
    if (DataController::instance->isGoGame != Start_PVE)
        GameDataManager::setVal(G_DataType::Resurrect_Count, 0);
    if (GameDataManager::getVali(G_DataType::Game_Level) == ENDLESS)
        GameDataManager::setVal(G_DataType::Distance_Highest, RankManager::instance->highestDistance);
    GameDataManager::setVal(G_DataType::Score_Highest, RankManager::instance->highestScore);
}

float LoadingInGame::present() const {
    const float scene = Scenes::current().progress();
    return leadsToGame() ? SHARE_OF_GAME * NimUIInterface::gameInterface->Getprogress() + (1 - SHARE_OF_GAME) * scene : scene;
}

void LoadingInGame::frameStep(float) {
    const float progress = present();
    bar->show(progress);
    if (progress >= 1)
        finish();
}

void LoadingInGame::finish() {
    const int flag = DataController::instance->isGoGame;
    close();
    if (leadsToGame() && Pictures::present()) {
        Pictures::current().tidy();
        prepareGame();  // these stay
    }
    NimUIInterface::instance->resumeRun();  // the run that was left may have been paused
    if (flag == Start_Game)
        NimUIInterface::gameInterface->StartAnimation();
    GameDataManager::setStatus(leadsToGame() ? GameStatus::Running : GameStatus::Menu);
    if (!leadsToGame())
        openMenu();
}
void LoadingInGame::openMenu() {
    const bool next = DataController::instance->IsNextLevel;
    UIBgMusicManager::instance->Play(!next);
    if (next)
        ModelLevel_Gamelevel::Show(false, false);
    else
        UIManager::instance->ShowPanel(TITLE);
    if (isNewYearActivity)
        UIManager::instance->ShowPanel("NewYearActivityPanel");
}

void LoadingInGame::describe(Description<LoadingInGame>& d) {
    CHILDREN(d, bar);
    d.field("pages", &LoadingInGame::pagesOfGame);
}
