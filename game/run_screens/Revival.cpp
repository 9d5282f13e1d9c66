/*
 * Leads the player from the hero's death to one of two outcomes. offer() marks the run as fallen
 * and then tries the prompts from the most specific to the most general, stopping at the first
 * that applies. grant() takes the mark back and revives him, while decline() hides the run's
 * display and picks a result by the kind of run. There is no object to hold state: the decisions
 * come from the current run choice, the game mode and the items owned.
 */
#include "game/run_screens/Revival.h"
#include "engine/base/Logging.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/events/holiday/NewYearActivityResultPanel.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UnsettledRun.h"
#include "game/level_map/GameLevelOverUI.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/loading/LoadingInGame.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/New_ClickResurrectionUI.h"
#include "game/run_screens/RunMission.h"
#include "game/run_screens/ScoreCountUI.h"
#include "game/shop/NoticeManager.h"
#include "game/ui/UIManager.h"

using Data = GameDataManager;
static constexpr int REVIVALS = 1;  // among the counters of a day

static bool inAdventure() { return DataController::instance->CurSelectGameMode == GameMode::Adventure; }
static bool againstHolidayBoss() { return RunChoice::current().kind == RunChoice::HolidayBoss; }

// The row is tested before its type is read, because the endless run has no mission. A player who
// owns the car never counts as escorting the plain bus.
static bool escortsPlainBus() {
    const Row<LevelMission> mission = missionOfRun();
    return mission && mission->type() == EMissionType::_13_护送到终点 && !ItemManager::instance->owns(ItemID::Car);
}

void Revival::offer() {
    // grant() takes this mark back, decline() leaves it standing.
    UnsettledRun::fall(true);
    if (againstHolidayBoss())
        NewYearActivityManager::current().keepLoss(Data::getVali(G_DataType::Kill_NPC));
    if (inAdventure() && !NoticeManager::isBeginner()) {
        if (againstHolidayBoss())
            return NoteUpgradeUI::ShowForDeath(NoteUIType::NewYearActivity);
        if (escortsPlainBus())
            return NoteUpgradeUI::ShowForDeath(NoteUIType::SchoolBus);
    }
    // True ends the offer here, so the random suggestion and the log line below belong only to
    // deaths for which this screen didn't open.
    if (New_ClickResurrectionUI::ShowPreDieUI())
        return;
    NoteUpgradeUI::ShowForDeath(NoteUIType::Random);
    logDetail("dieLog:GameLevel:{}", ItemManager::instance->count(ItemID::GameLevel));
}

void Revival::grant() {
    UnsettledRun::fall(false);
    Data::addVal(G_DataType::Resurrect_Count, 1);
    NimUIInterface::gameInterface->Revive();
    DataController::AddTimesForDay(REVIVALS);
}

static void showHolidayLoss() {
    if (GameRunUI::instance)
        GameRunUI::instance->ResetQuenthHelpBtnTweenPos();

    ModelLevel_Interface::getInterface()->OnLevelResult(false);
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->ToLittleScroll = true;
    NewYearActivityResultPanel::Show(false, {});
}

void Revival::decline() {
    GameRunUI::Hide(false);
    // Tested before the adventure mode, because a boss run can be in that mode too and would
    // otherwise end in the ordinary level result.
    if (againstHolidayBoss())
        return showHolidayLoss();
    if (inAdventure())
        return GameLevelOverUI::Show();
    DataController::instance->isGoGame = LoadingInGame::Menu;
    ScoreCountUI::open();
}
