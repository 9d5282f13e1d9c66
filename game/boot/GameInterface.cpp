#include "game/boot/GameInterface.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/GameUIManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UIMusicManager.h"
#include "game/facade/UIconfig.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/Revival.h"
#include "game/sdk/StepLoggers.h"
#include "game/story/ModelLevel_Stroy.h"
#include "game/ui/UIManager.h"
#include <iterator>

using Data = GameDataManager;
static NimUIInterface& screens() { return *NimUIInterface::instance; }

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

// --- Stories and lessons ---

void GameInterface::ShowStory(int id) { StoryInterface::current().GameInstructIndex = id; }
void GameInterface::ShowWhiteScreen() { UIManager::instance->Show<ModelLevel_Stroy>()->PlayStory(); }
void GameInterface::SetTipsShowIndex(int index) { StoryInterface::current().tipsIndex = index; }
int GameInterface::GetTipsShowIndex() { return StoryInterface::current().tipsIndex; }

// --- The player's data ---

const char* GameInterface::GetUIActionName(int index) { return UIconfig::actionName[clamp(index, 0, int(std::size(UIconfig::actionName)) - 1)]; }
int GameInterface::GetMaxHp(int) { return Data::getVali(G_DataType::Health_Max); }
int GameInterface::GetRoleCurrentAttack(int) { return int(Data::getGameParam().heroAttack) + GrowLineDataManager::instance->GetAttackAddValue(); }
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
void GameInterface::ChangeNianBossHp(int lostBloodOnce) { boss().setCurQuenthBlood(boss().CurQuenthBlood() - lostBloodOnce); }
int GameInterface::GetBossLevelAttack_(BossAttackType type) { return boss().GetBossLevelAttack(type); }
const std::vector<int>* GameInterface::GetCurVecAngryHP_() { return boss().GetCurVecAngryHP(); }
int GameInterface::GetCurLastBeatHP_() { return boss().GetCurLastBeatHP(); }
int GameInterface::GetNianBossStep() { return boss().CurQuenthLevel(); }
const std::vector<BossStepConfig>* GameInterface::GetBossStepCfgVO(int index) { return boss().GetBossStepCfgVO(index); }

// --- The run's display ---

void GameInterface::ShowGameRunPanel() { GameRunUI::Show(); }
void GameInterface::HideGameRunPanel() { GameRunUI::Hide(false); }
void GameInterface::UpdateComboCount(int count) { GameRunUI::showCombo(count); }

// --- The end ---

float GameInterface::GetScore() {
    NimUIInterface::gameInterface->CalcScore();
    return 0;                                          // the cells hold it
}
void GameInterface::end(bool won) {
    Data::setVal(G_DataType::Game_Result, int(won));
    GetScore();
    GameRunUI::Hide(false);
    GameUIManager::TryShowResult();
}
void GameInterface::OnPlayerDie() {
    GameRunUI::showCombo(0);
    Data::setVal(G_DataType::Game_Result, 0);
    GetScore();
    Revival::offer();
}
void GameInterface::ShowGameSuccessPanel() { end(true); }
