#include "game/run_screens/GameRunUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/core/ItemID.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/RunMission.h"
#include "game/run_screens/display/BossAttack.h"
#include "game/run_screens/display/DefenseModel.h"
#include "game/run_screens/display/FingerTrail.h"
#include "game/run_screens/display/FlyingIcons.h"
#include "game/run_screens/display/GameRunSkillButtonInfo.h"
#include "game/run_screens/display/HurtVeil.h"
#include "game/run_screens/display/MechButton.h"
#include "game/run_screens/display/MissionLine.h"
#include "game/run_screens/display/PropButtInfoContent.h"
#include "game/run_screens/display/QuenthHelp.h"
#include "game/run_screens/display/RunButton.h"
#include "game/run_screens/display/RunCombo.h"
#include "game/run_screens/display/RunCounters.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunNews.h"
#include "game/run_screens/display/TaskInfo.h"
#include "game/run_screens/display/UISKillManager.h"
#include "game/run_screens/qte/BossBattleManager.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/story/MissionCheck.h"
#include "game/story/StoryCheck.h"
#include "game/ui/UIManager.h"
#include "game/ui/animations/NimAnimation.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <algorithm>

using Data = GameDataManager;
static constexpr const auto& game = NimUIInterface::gameInterface;
static constexpr const char* KEY_YJBS_TAUGHT = "is_YJBS_guide_in_activity_hide";
static constexpr int ADVERT_OF_PAUSE = 2;   // an advert position
static constexpr int NEW_WEAPON = 2;        // for OnUpgrade
static constexpr float FLYING_SKILL = 110;  // size of its icon
static constexpr float STORY_AFTER = 1;     // seconds
static constexpr float POINTS_A_METRE = 0.6f, POINTS_A_COIN = 0.2f;

// --- Coming and going ---

void GameRunUI::setUp() {
    ConstClass::current().isGameRun = true;
    if (DataController::instance)
        DataController::addValue(DataController::K_Game_time, 1);
    GameEventDispatcher::addListener(this, &GameRunUI::OnEvent_PickUp);
    GameEventDispatcher::addListener(this, &GameRunUI::OnEvent_Task);
    GameEventDispatcher::addListener(this, &GameRunUI::clearForVictory);
    GameEventDispatcher::addListener(this, &GameRunUI::OnEvent_Upgrade);
    GameEventDispatcher::addListener(this, &GameRunUI::OnEvent_WeaponUpgrade);
    const auto group = [](Component& part) { return ItemInfos(&part.node(), part.node().component<NimAnimation>()); };
    using enum GameRunPanelPosition;
    objMaps = {{LeftSkill, group(*leftSkill)},
               {RightSkill, group(*rightSkill)},
               {Prop, group(*rlProps)},
               {Task, group(*missionLine)},
               {Top, group(*mTopInfo)}};
}
void GameRunUI::removed() {
    if (ConstClass::present())
        ConstClass::current().isGameRun = false;
}

void GameRunUI::Initialize(bool visiable) {
    if (!visiable || !instance)
        return;
    instance->trueRefresh = true;
    instance->resetData();
    NimUIInterface::instance->resumeRun();
}
void GameRunUI::Show() {
    const Ref<GameRunUI> display = open();
    display->quenthHelp->displayShown();
    display->mech->endLesson();
    display->breathPropFire(false);
    if (std::exchange(display->trueRefresh, false)) {
        UIBigGiftsManager::noteBalloon(false);
        display->RefreshPage();
    }
}
void GameRunUI::Hide(bool destroy) {
    if (instance)
        UIManager::instance->HidePanel(Name, destroy);
}

// Cooldowns stand still while the run is paused.
void GameRunUI::frameStep(float dt) {
    if (NimUIInterface::instance->getGamePauseState())
        return;
    leftSkill->button->advanceCooldown(dt);
    mech->updateTime(dt);
    rightSkill->button->advanceCooldown(dt);
    rlProps->updateTime(dt);
    mUISKillManager->Refresh(dt);
}

// --- A new run ---

static float holidayBossBlood() {
    NewYearActivityManager& boss = NewYearActivityManager::current();
    return float(boss.CurQuenthBlood()) / float(boss.CurQuenthBloodMax());
}

static bool hasFights(Row<LevelMission> mission) {
    using enum EMissionType;
    constexpr EMissionType PEACEFUL[] = {_01_收集金币, _02_奔跑距离, _10_收集卷轴, _17_限时金币大联欢};
    return !mission || std::ranges::find(PEACEFUL, mission->type()) == std::end(PEACEFUL);
}

void GameRunUI::clearForVictory(MissionEvent& event) {
    for (const Ref<Node>& group : buttonGroups)
        if (event.isSuccess)
            group->setActive(false);
}
void GameRunUI::RefreshPage() {
    for (const Ref<Node>& group : buttonGroups)
        group->setActive(true);
    resetData();
    mTopInfo->refresh();
    trail->resetPlayerTuowei(Data::getCurrentRoleIndex());
    if (RunChoice::current().kind == RunChoice::HolidayBoss)
        bossAttack->standAt(holidayBossBlood());
    const Row<LevelMission> mission = missionOfRun();
    missionLine->init(mission);
    if (mission && mission->type() == EMissionType::_15_抵挡三次攻击)
        defenseModel->Show();
    if (mission) {
        StoryInterface::current().MissionID = mission->Mission_Index;
        checkStory();
    }
    for (const Ref<Node>& group : sliding)
        group->component<Tween>()->restart();
}
void GameRunUI::resetData() {
    const HeroId hero(Data::getCurrentRoleId());
    guide->HideGuide();
    leftSkill->init(RoleConfig::getRoleWeaponIdByIndex(hero, 0));
    rightSkill->init(RoleConfig::getRoleWeaponIdByIndex(hero, 1));
    resetPetSKillIconOnly();
    mech->Reset();
    rlProps->Reset();
    rlProps->bind(hasFights(missionOfRun()));
    bossAttack->Reset();
    BossBattleManager::instance->Reset();
    quenthHelp->Reset();
    defenseModel->Hide();
    news->Reset();
    mTaskUIInfo->hide();
    icons->clear();
    comboReset();
    StoryInterface::current().MissionID = StoryInterface::NONE;
    MissionCheck::self->ShowMissionInfo();  // so that a restarted level announces its mission again
}

// --- For others ---

bool GameRunUI::isYJBSActivityGuide() { return !PlayerUtils::GetInt(KEY_YJBS_TAUGHT); }
void GameRunUI::endYJBSActivityGuide() { PlayerUtils::Save(KEY_YJBS_TAUGHT, 1); }
bool GameRunUI::isBlocked() const { return quenthHelp->isSprineBossNoHP || quenthHelp->isSprineBossInQTE || quenthHelp->isInHelpGuide; }
void GameRunUI::ChangeNewYearUI() { bossAttack->setBossBlood(holidayBossBlood()); }
void GameRunUI::ShowPosition(GameRunPanelPosition position, bool visiable, bool force) {
    if (const auto group = objMaps.find(position); group != objMaps.end())
        group->second.setVisible(visiable, force);
}
float GameRunUI::calcScore() const {
    const int kills = Data::getVali(G_DataType::Kill_NPC) * Data::getVali(G_DataType::Kill_NPC_Batter);
    return POINTS_A_METRE * Data::getValf(G_DataType::Distance_Game) + POINTS_A_COIN * float(Data::getVali(G_DataType::Coin_Collection))
           + float(kills);
}
void GameRunUI::CheckStroy() { after(STORY_AFTER, &GameRunUI::checkStory); }
void GameRunUI::checkStory() { StoryCheck::instance->CheckGameStory(); }

// --- The pause ---

// Not during a lesson: the end of the pause would also end the lesson's, with its shade still shown.
void GameRunUI::pause() {
    if (!guide->isShown() && !quenthHelp->isInHelpGuide && game->PauseGame())
        GamePauseUI::Show();
}
void GameRunUI::OnClickPaueGame() {
    if (quenthHelp->isInHelpGuide)
        return;
    pause();
    OrrinSDKAssist::showAdvert(ADVERT_OF_PAUSE);
}
void GameRunUI::OnClose() { guide->isShown() ? declineHelp() : OnClickPaueGame(); }
void GameRunUI::OnApplicationPause(bool leaves) {
    if (!leaves && UIManager::instance->GetTopPanel().get() == &node())
        pause();
}

// --- What happens in the run ---

// A lesson about a hidden button would hold the run for ever.
bool GameRunUI::canTeach() const {
    return std::ranges::all_of(buttonGroups, [](const Ref<Node>& group) { return group->active(); });
}
void GameRunUI::OnEvent_PickUp(PickUpEvent& event) {
    if (!canTeach())
        return;
    const Ref<GameRunSkillButtonInfo> skill = event.id == 0 ? leftSkill : event.id == 1 ? rightSkill : nullptr;
    if (event.type == PickUpEvent::TYPE_WEAPON && skill)
        skill->lend(event.id == 0 ? RunGuide::LeftSkill : RunGuide::RightSkill);
    else if (event.type == PickUpEvent::TYPE_SKILL && skill)
        icons->send(skill->button->icon(), FLYING_SKILL, skill->node(), {skill->button.get(), &RunButton::pulse});
    else if (event.type == PickUpEvent::TYPE_PET)
        mUISKillManager->lend(event.id < ItemID::Pet1 ? idOf(PetIndex(event.id)) : PetId(event.id));
    else if (event.type == PickUpEvent::TYPE_KILL)
        rlProps->teachOneHitKill();
}
void GameRunUI::OnEvent_Task(MissionEvent& event) {
    if (!missionOfRun())
        return;
    if (event.isSuccess) {
        StoryInterface::current().setIsMissionEnd(true);
        missionLine->showSuccess();
    } else
        StoryInterface::current().setIsMissionFailed(true);
    MissionCheck::self->CheckMissionSystem();
}

// An upgrade bought during the run, as in the revival prompt, takes effect at once.
void GameRunUI::OnEvent_Upgrade(ItemUpgradeEvent& event) {
    const Row<RoleLevelProperty> level = event.itemId == Data::getCurrentRoleId() ? RoleConfig::getRoleLevelInfo(HeroId(event.itemId)) : nullptr;
    if (!level)
        return;
    Data::setVal(G_DataType::Health_Max, level->lifeLevel);
    Data::setVal(G_DataType::Health, level->lifeLevel);
    Data::setVal(G_DataType::Role_Attack, level->attack);
    Data::setVal(G_DataType::Role_Defense, level->defense);
}
void GameRunUI::OnEvent_WeaponUpgrade(WeaponUpgradeEvent&) {
    const HeroId hero(Data::getCurrentRoleId());
    const WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    const int index = RoleConfig::getRoleWeaponIndex(hero);
    if (const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon)) {
        Data::setVal(G_DataType::Weapon_Attack, level->attackAdd);
        Data::setVal(G_DataType::Weapon_Attack_Range, level->powerAdd);
    }
    Data::setVal(G_DataType::Weapon_Index, index);
    Data::setVal(G_DataType::Weapon_Id, index < 1 ? -1 : weapon.value);
    game->OnUpgrade(NEW_WEAPON);
}

void GameRunUI::describe(Description<GameRunUI>& d) {
    using T = GameRunUI;
    d.child("counters", &T::mTopInfo);
    d.child("mission", &T::missionLine);
    d.child("combo", &T::mCombo);
    CHILDREN(d, leftSkill, rightSkill);
    d.child("pet", &T::mUISKillManager);
    CHILDREN(d, mech, rlProps);
    d.child("boss", &T::bossAttack);
    d.child("help", &T::quenthHelp);
    d.child("defence", &T::defenseModel);
    CHILDREN(d, news, icons, trail, hurt, guide);
    d.child("task", &T::mTaskUIInfo);
    FIELDS(d, sliding, buttonGroups, test, cout, testCd, testDuration, m_normalAtlas, m_oldRoleAtlas, m_newRoleAtlas);
    MESSAGES(d, OnClickPaueGame, OnApplicationPause, OnClickLeftSkill, OnClickRightSkill, OnClickPetSkill, OnClickMechSkill, ShowWingTip,
             PlayQuenthHelpBtnInToScreen, PlayQuenthHelpBtnInToScreenEnd, OnClickQuenthHelp, declineHelp);
}
