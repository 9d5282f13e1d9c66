#include "game/boot/bridges/GameInterface.h"
#include "engine/base/Logging.h"
#include "engine/base/Vec.h"
#include "engine/draw/Camera.h"
#include "game/basics/ItemType.h"
#include "game/basics/StoryType.h"
#include "game/core/Callback.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/events/holiday/NewYearActivityResultPanel.h"
#include "game/events/rules/BossAttackType.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/events/rules/QuenthVO.h"
#include "game/facade/DataController.h"
#include "game/facade/GameUIManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/RunDisplay.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/UIReadData.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/older/Older.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run/UIGameTools.h"
#include "game/older/run/UI_yijibiSha.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/Revival.h"
#include "game/run_screens/display/DefenseModel.h"
#include "game/run_screens/display/FingerTrail.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/StepLoggers.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/gifts/UIBigGiftCome.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/story/ModelLevel_Stroy.h"
#include "game/ui/UIManager.h"
#include <iterator>

using Data = GameDataManager;

static NimUIInterface& screens() { return *NimUIInterface::instance; }
static constexpr const auto& display = GameRunUI::instance;  // null outside a run

// --- Requests ---

void GameInterface::SetIsMissionFailed(bool failed) { screens().setIsMissionFailed(failed); }
void GameInterface::SetCurMission(int index) { screens().setCurMission(index); }
void GameInterface::SetEnemyDiedAddValue(int value) { screens().setEnemyDiedAddValue(value); }
void GameInterface::SetWarning(bool shown) { screens().setWarning(shown); }
bool GameInterface::GetWarning() { return screens().getWarning(); }
void GameInterface::SetReadyAttack(bool shown) { screens().setReadyAttack(shown); }
void GameInterface::SetInstructGame(int index) { screens().setInstructGame(index); }
void GameInterface::SetCheckAddHp(int gained) { screens().setCheckAddHp(gained); }
void GameInterface::SetAddHpPosition(Vec3 ofCanvas) { screens().setAddHpPosition(ofCanvas); }
void GameInterface::SetRoleHurt(bool hurt) { screens().setRoleHurt(hurt); }
void GameInterface::SetComboValue(int count) {
    screens().setComboValue(count);
    screens().setComboTime(true);
}
void GameInterface::AddSkillExperience(int experience) {
    screens().SetSkillAddTime(true);
    screens().setEnemyDiedAddValue(experience);
}
void GameInterface::SetWarningTimeNow(bool shown) { screens().setWarningTimeNow(shown); }
void GameInterface::SetIsMissionEnd(bool ended) { screens().setIsMissionEnd(ended); }
void GameInterface::SetCurrentMissonValue(int value) { screens().setCurrentMissonValue(value); }
void GameInterface::SetYiJiBiSha(bool shown) { screens().SetYiJiBiSha(shown); }
void GameInterface::SetChaseAfterDistance(int distance) { screens().setChaseAfterDistance(distance); }
void GameInterface::SetMaxChaseAfterDistance(int distance) { screens().setMaxChaseAfterDistance(distance); }
void GameInterface::SetLeftBtnIndex(int index) { screens().SetLeftBtnIndex(index); }
float GameInterface::GetReadyTime() { return screens().getReadyTime(); }
void GameInterface::SetXiaLaKuang(StoryType type) { screens().setXiaLaKuang(type); }
void GameInterface::ShowLostLifeUI(Point at, int lost) {
    screens().setHpdropValue(lost);
    screens().HpDropP = at - Point{};
    if (const Ref<Camera> camera = Camera::main(); display && camera && camera->toPixel(at).z > 0)
        display->showDamage(camera->toCanvas(at), lost);
}
void GameInterface::setToolsIndex(ItemType type, int value) {
    using enum UICurrencyType;
    static constexpr struct {
        ItemType item;
        UICurrencyType tool;
    } TOOLS[] = {{ITEM_DOUBLEATTACK, Tools3_DoubleAttack},
                 {ITEM_PROTECT, Tools1_Protect},
                 {ITEM_MUSTKILL, Tools5_YijiBisha},
                 {ITEM_ADDBLOOD, Tools4_HpRecovery}};
    for (const auto& known : TOOLS)
        if (known.item == type)
            screens().setToolsIndex(known.tool, value);
}
void GameInterface::SetToolsVisible(bool visible) {
    if (UIGameRun::instance)
        UIGameRun::instance->SetToolsVisible(visible);
}
float GameInterface::GetComboShowTime() { return UIGameTools::self ? UIGameTools::self->getComboShowTime() : UIGameTools::COMBO_TIME; }
float GameInterface::GetShieldTime() { return screens().getShieldTime(); }
Vec2 GameInterface::GetResoureWH() { return NimUIInterface::getResoureWH(); }
int GameInterface::GetItemToolsUseTime(int row) { return Older::tables().tool(row).toolsUseTime; }
void GameInterface::ClearGameMissionList() {
    if (UIReadData::instance)
        UIReadData::instance->gameMissionsList.clear();
}
void GameInterface::ResetUI_yijibiSha() {
    if (UI_yijibiSha::instance)
        UI_yijibiSha::instance->reset();
}

bool GameInterface::GetGamePauseState() { return NimUIInterface::instance && screens().getGamePauseState(); }
bool GameInterface::IsOpenMusic() { return NimUIInterface::soundOn(); }
void GameInterface::PlaySkillSound(int skillId) {
    if (skillId < 2 * RoleConfig::RoleCount())
        UIMusicManager::instance->PlaySkill(skillId);
    else
        UIMusicManager::instance->PlayPetSkill(skillId);
}
void GameInterface::ShowSuccessPrompt() { GameEventDispatcher::dispatcherEvent(MissionEvent(-1, true)); }
void GameInterface::AfterLoadingEvent() { DevieceLogManager::SendStartGameStep(); }
bool GameInterface::CheckRewardServerControl() {
    return !TarnellSDK::IsWessa() && ServerData::GetBoolParam("ShowBigGiftsAfterLevel", Data::getCurrentChannel() != GameChannel::纯净包);
}

// --- Stories and lessons ---

void GameInterface::ShowStory(int id) { StoryInterface::current().GameInstructIndex = id; }
void GameInterface::ShowWhiteScreen() { ModelLevel_Stroy::open()->PlayStory(); }
void GameInterface::SetTipsShowIndex(int index) { StoryInterface::current().tipsIndex = index; }
int GameInterface::GetTipsShowIndex() { return StoryInterface::current().tipsIndex; }

// --- The player's data ---

const char* GameInterface::GetUIActionName(int index) { return UIconfig::actionName[clamp(index, 0, int(std::size(UIconfig::actionName)) - 1)]; }
int GameInterface::GetHeroLevel(int roleId) {  // his item, or his index
    return max(ItemManager::instance->level(roleId < ItemID::Role1 ? idOf(HeroIndex(roleId)).value : roleId), 0);
}
int GameInterface::GetWingValue() { return RolePropertyPanel::wingValue(); }
int GameInterface::GetMaxHp(int) { return Data::getVali(G_DataType::Health_Max); }
int GameInterface::GetRoleCurrentAttack(int) {
    const GameParam run = Data::getGameParam();
    const bool armed = Data::getVali(G_DataType::Weapon_Index) >= 1;  // whoever owns no weapon is shown the first one's attack
    return int(run.heroAttack) + (armed ? int(run.weaponAttack) : 0) + GrowLineDataManager::instance->GetAttackAddValue();
}
int GameInterface::GetItemCount(int itemId) { return ItemManager::instance->count(itemId); }

static UICurrencyType currencyOf(RuneType type) {
    using enum UICurrencyType;
    static constexpr UICurrencyType CURRENCIES[] = {Red_Rune, Green_Rune, Blue_Rune, Cyan_Blue_Rune, Yellow_Rune, Pony_roll1, Pony_roll2, Pony_roll3};
    return CURRENCIES[int(type)];
}
void GameInterface::AddPlayerCurrency(RuneType type, int count) { screens().AddPlayerCurrency(currencyOf(type), count); }
int GameInterface::GetPlayerCurrency(RuneType type) { return screens().GetPlayerCurrency(currencyOf(type)); }

// --- The holiday boss ---

static NewYearActivityManager& boss() { return NewYearActivityManager::current(); }
int GameInterface::GetCurrentNianBossHp() { return boss().CurQuenthBlood(); }
void GameInterface::ChangeNianBossHp(int lostBloodOnce) {
    boss().setCurQuenthBlood(boss().CurQuenthBlood() - lostBloodOnce);
    if (display)
        display->ChangeNewYearUI();
}
int GameInterface::GetBossLevelAttack_(BossAttackType type) { return boss().GetBossLevelAttack(type); }
const std::vector<int>* GameInterface::GetCurVecAngryHP_() { return boss().GetCurVecAngryHP(); }
int GameInterface::GetCurLastBeatHP_() { return boss().GetCurLastBeatHP(); }
int GameInterface::GetNianBossStep() { return boss().CurQuenthLevel(); }
const std::vector<BossStepConfig>* GameInterface::GetBossStepCfgVO(int index) { return boss().GetBossStepCfgVO(index); }

// --- The run's display ---

// Whatever has opened since the run began to load would lie over it, and over the menus after it.
void GameInterface::ShowGameRunPanel() {
    UIManager::instance->closeOthers(GameRunUI::Name);
    GameRunUI::Show();
}
void GameInterface::HideGameRunPanel() {
    if (UIGameRun::isOpen())
        UIGameRun::hide();
}
// The run may have ended meanwhile: what the panel manager has hidden stays so.
void GameInterface::ShowUIGameRun(bool shown) {
    if (UIManager::instance->IsShown(GameRunUI::Name))
        display->node().setActive(shown);
}
void GameInterface::UpdateComboCount(int count) { GameRunUI::showCombo(count); }
void GameInterface::ShowFruitWord(int coins) { GameRunUI::showRewardTips(coins, "金币"); }
void GameInterface::ShowBusPrompt(bool shown) { GameRunUI::ShowHelpMe(shown); }
void GameInterface::SetBloodVisible(bool blood, bool power) { GameRunUI::SetBloodVisible(blood, power); }
void GameInterface::SetBloodPercent(float blood, float power) { GameRunUI::setBossBlood(blood, power); }
void GameInterface::PlayQuenthBossAngry() {
    if (display)
        display->PlayQuenthAngryFly();
}
void GameInterface::changeDefenseModelValue(float value) {
    if (display)
        display->defenseModel->changeMyPoint(value);
}
void GameInterface::SetFirecrackerIcon(bool remind) {
    if (display)
        display->breathPropFire(remind);
}
void GameInterface::ClearProtectItemCdTime() {
    if (display)
        display->ResetShield();
}
void GameInterface::SetGuidMech(CallBack_Void whenRead) { display ? display->SetGuidMech(whenRead) : whenRead(); }
void GameInterface::SetEffectionActive(bool active) {
    if (!Player::self)
        return;
    if (!active)
        Player::self->DestroyScollEffect();
    else if (display)
        Player::self->CreateScollEffect(*display->trail);
}
void GameInterface::SetEffectionPosition(Vec3 ofCanvas) {
    if (display)
        display->trail->moveTo({ofCanvas.x, ofCanvas.y});
}
void GameInterface::SetChasePosition(Point at, int metres) {
    if (display && smoothfollow::self)
        display->SetChasePosition(smoothfollow::self->startCamera->toCanvas(at), metres);
}

// --- The end ---

float GameInterface::GetScore() {
    NimUIInterface::gameInterface->CalcScore();
    logDetail("get score : {}__{}", Data::getVali(G_DataType::Score_Game, 0), Data::getVali(G_DataType::Score_Game));
    return 0;  // the cells hold it
}
void GameInterface::OnPlayerDie() {
    UpdateComboCount(0);
    if (DataController::instance->CurSelectGameMode != GameMode::Adventure || !NoticeManager::isBeginner())
        Data::setVal(G_DataType::Game_Result, 0);  // A beginner's first fall is a lesson in reviving, not a defeat.
    GetScore();
    Revival::offer();
}
// The level has a pack, and the player may still buy it.
bool GameInterface::balloonBringsOffer() {
    const UIBigGiftsManager& gifts = UIBigGiftsManager::current();
    return gifts.NeedShowBigGifts && ServerData::GetBoolParam("ShowBigGiftsAfterLevel", false) && Data::getCurrentChannel() != GameChannel::纯净包
           && gifts.hasGiftAfter(RunChoice::current().level) && !DeviceServices::isDalvoCard()
           && gifts.CanShowWarriorGift(BigGiftsShowPostion::AfterLevel);
}
void GameInterface::ShowGameSuccessPanel() {
    Data::setVal(G_DataType::Game_Result, 1);
    GetScore();
    GameRunUI::Hide(false);
    if (RunChoice::current().kind == RunChoice::HolidayBoss) {
        ModelLevel_Interface::getInterface()->OnLevelResult(true);
        NewYearActivityResultPanel::Show(true, {});
    } else if (UIBigGiftsManager::foundBalloon() && balloonBringsOffer())
        UIBigGiftCome::Show(BigGiftComeFrom::AfterLevel);
    else
        GameUIManager::TryShowResult();
}
