#include "game/events/holiday/NewYearActivityPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Skeleton2D.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/events/holiday/BossChest.h"
#include "game/events/rules/DownloadImageManager.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/LevelEnergy.h"
#include "game/level_map/rules/LevelMission.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sdk/LogSender.h"

using Data = GameDataManager;
static constexpr const char* KEY_GUIDED = "Is_First_Show_NewYearActivity";
static constexpr LevelId BOSS_RECORD = levelOf(HOLIDAY_BOSS);
static constexpr int SOUND_CHEST = 1, SOUND_SUMMON = 4;
static constexpr int FIRST_FIGHT_LOG = 4, ENERGY_DEPTH = 250;
static constexpr float CHEST_AFTER = 0.7f;  // seconds

static NewYearActivityManager& activity() { return NewYearActivityManager::current(); }
static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }
static std::string inItsColour(const char* animation) {
    return textOf("{}_{}", animation, activity().CurQuenthLevel() % 2 == 0 ? "huangsejingling" : "lansejingling");
}

void NewYearActivityPanel::Show() {
    NewYearActivityPanel& page = *open();
    page.hasBtnLeftGuideQuicked = page.hasBtnRightGuideQuicked = true;
    page.curBossLevel = activity().CurQuenthLevel();
    page.ShowPage();
}

void NewYearActivityPanel::enabled() {
    BtnGuideQuick->setActive(false);
    bIsUILocked = true;
    LabTitleText->setText(DownloadImageManager::instance->GetSpringBossTitle());
    LabDescrText->setText(DownloadImageManager::instance->GetSpringBossDescr());
}

void NewYearActivityPanel::refresh() { labEnergy->setText(textOf("{}", LevelEnergy::isEndless() ? 0 : activity().GetCurPhysicalNeed())); }

// --- The boss ---

void NewYearActivityPanel::ShowPage() {
    const int next = activity().CurQuenthLevel() + 1;
    const bool summons = std::exchange(activity().tagBossLevel, next) != next;
    labLevel->setText(textOf("第{}关", next));
    BoxCover->setActive(summons);
    cancel(&NewYearActivityPanel::showIdleBoss);
    endRoutines();
    chest->fill(activity().GetCurQuenthRwdVO());
    chest->showShut();
    if (!summons)
        return showIdleBoss();
    game().PlayAnimEffect(SOUND_SUMMON);
    boss->play(inItsColour("zhaohuan"), false);
    boss->reset();
    after(boss->duration(boss->playing()), &NewYearActivityPanel::showIdleBoss);
}

void NewYearActivityPanel::showIdleBoss() {
    boss->play(inItsColour("daiji"), true);
    boss->reset();
    if (PlayerUtils::GetInt(KEY_GUIDED) != 0)
        return unlock();
    PlayerUtils::Save(KEY_GUIDED, 1);
    hasBtnLeftGuideQuicked = hasBtnRightGuideQuicked = false;
    tweenPosGuideLeftIn->restart();
}

// --- The arrows ---

void NewYearActivityPanel::stay(void (NewYearActivityPanel::*leave)()) {
    BtnGuideQuick->setActive(true);
    after(fGuideStayTime, leave);
}

void NewYearActivityPanel::leave(bool& done, PositionTween& wayOut) {
    if (std::exchange(done, true))
        return;
    BtnGuideQuick->setActive(false);
    wayOut.restart();
}

void NewYearActivityPanel::ShowGuideRightInto() { tweenPosGuideRightIn->restart(); }

void NewYearActivityPanel::OnClickGuideQuick() {
    if (!hasBtnLeftGuideQuicked)
        leaveLeft();
    else
        leaveRight();
}

// --- The chest ---

void NewYearActivityPanel::unlock() {
    BoxCover->setActive(false);
    bIsUILocked = false;
    run(openChest());
}

Routine NewYearActivityPanel::openChest() {
    AWAIT(seconds(CHEST_AFTER));
    game().PlayAnimEffect(SOUND_CHEST);
    AWAIT(seconds(chest->open()));
    chest->rewardsOut();
}

// --- The ways out ---

void NewYearActivityPanel::putAway() {
    cancel(&NewYearActivityPanel::showIdleBoss);
    chest->showShut();
    hide();
}

void NewYearActivityPanel::OnClose() {
    if (bIsUILocked)
        return;
    putAway();
    markPage(PageMark::Map);
}

static int goal() {
    const DatasClass& levels = *ModelLevel_ReadDatas::Alldata;
    const Row<LevelMission> mission = levels.firstMission(levels.GetLittleLevelData(BOSS_RECORD));
    return mission ? mission->Mission_Value : 0;
}

void NewYearActivityPanel::OnClickEnterGame() {
    if (bIsUILocked)
        return;
    if (!LevelEnergy::isEndless() && !ItemManager::instance->UseItem(ItemID::Physical, activity().GetCurPhysicalNeed()))
        return void(ModelLevel_AddPhysicles::open(ENERGY_DEPTH));
    if (activity().CurQuenthLevel() == 0)
        LogSender::SendTmpLog(FIRST_FIGHT_LOG);
    RunChoice{RunChoice::HolidayBoss}.begin(goal());
    ModelLevel_Interface::GameLevelDescPlay();
    ModelLevel_Gamelevel::hide();
    putAway();
}

void NewYearActivityPanel::describe(Description<NewYearActivityPanel>& d) {
    FIELDS(d, fGuideStayTime);
    CHILDREN(d, boss, chest, BoxCover, BtnGuideQuick, LabTitleText, LabDescrText, labLevel, labEnergy, tweenPosGuideLeftIn, tweenPosGuideLeftOut,
             tweenPosGuideRightIn, tweenPosGuideRightOut);
    MESSAGES(d, OnClickEnterGame, OnClickGuideQuick, ShowGuideLeftStay, ShowGuideRightInto, ShowGuideRightStay, ShowGuideRightOutEnd);
}
