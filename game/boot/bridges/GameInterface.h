#pragma once
#include "game/basics/IGameInterface.h"

// Answers what a run asks of the screens and of the player's data. Requests to the run's display are ignored while
// there is none.
class GameInterface : public IGameInterface {
public:
    // Requests that the run's panels look at
    void SetIsMissionFailed(bool failed) override;
    void SetCurMission(int index) override;
    void SetEnemyDiedAddValue(int value) override;
    void SetWarning(bool shown) override;
    bool GetWarning() override;
    void SetReadyAttack(bool shown) override;
    void SetInstructGame(int index) override;
    void SetCheckAddHp(int gained) override;
    void SetAddHpPosition(Vec3 ofCanvas) override;
    void SetRoleHurt(bool hurt) override;
    void SetComboValue(int count) override;
    void AddSkillExperience(int experience) override;
    void SetWarningTimeNow(bool shown) override;
    void SetIsMissionEnd(bool ended) override;
    void SetCurrentMissonValue(int value) override;
    void SetYiJiBiSha(bool shown) override;
    void SetChaseAfterDistance(int distance) override;
    void SetMaxChaseAfterDistance(int distance) override;
    void SetLeftBtnIndex(int index) override;
    float GetReadyTime() override;
    void setToolsIndex(ItemType type, int value) override;
    void ShowLostLifeUI(Point at, int lost) override;
    void SetXiaLaKuang(StoryType type) override;
    bool CheckStory7(StoryType type) override { return type == StoryType::Story7_ZhongLuDaHunZhan; }
    void SetToolsVisible(bool visible) override;
    float GetComboShowTime() override;
    float GetShieldTime() override;
    Vec2 GetResoureWH() override;
    int GetItemToolsUseTime(int row) override;
    void ClearGameMissionList() override;
    void ResetUI_yijibiSha() override;

    bool GetGamePauseState() override;
    bool IsOpenMusic() override;
    void PlaySkillSound(int skillId) override;
    void ShowSuccessPrompt() override;
    void AfterLoadingEvent() override;
    bool CheckRewardServerControl() override;
    bool balloonBringsOffer() override;

    // The player's data
    const char* GetUIActionName(int index) override;
    int GetHeroId() override { return 0; }
    int GetHeroLevel(int roleId) override;
    int GetWingValue() override;
    int GetMaxHp(int roleId) override;
    int GetRoleCurrentAttack(int notUsed) override;
    int GetItemCount(int itemId) override;
    void AddPlayerCurrency(RuneType type, int count) override;
    int GetPlayerCurrency(RuneType type) override;

    // The holiday boss lives on between runs
    int GetCurrentNianBossHp() override;
    void ChangeNianBossHp(int lostBloodOnce) override;
    int GetBossLevelAttack_(BossAttackType type) override;
    const std::vector<int>* GetCurVecAngryHP_() override;
    int GetCurLastBeatHP_() override;
    int GetNianBossStep() override;
    const std::vector<BossStepConfig>* GetBossStepCfgVO(int index) override;

    // The run's display
    void ShowGameRunPanel() override;
    void HideGameRunPanel() override;
    void ShowStory(int id) override;
    void ShowWhiteScreen() override;
    void SetTipsShowIndex(int index) override;
    int GetTipsShowIndex() override;
    void ShowUIGameRun(bool shown) override;
    void UpdateComboCount(int count) override;
    void ShowFruitWord(int coins) override;
    void ShowBusPrompt(bool shown) override;
    void SetChasePosition(Point at, int metres) override;
    void SetBloodVisible(bool blood, bool power) override;
    void SetBloodPercent(float blood, float power) override;
    void PlayQuenthBossAngry() override;
    void changeDefenseModelValue(float value) override;
    void SetFirecrackerIcon(bool remind) override;
    void ClearProtectItemCdTime() override;
    void SetGuidMech(CallBack_Void whenRead) override;
    void SetEffectionActive(bool active) override;
    void SetEffectionPosition(Vec3 ofCanvas) override;

    // The end
    float GetScore() override;
    void OnPlayerDie() override;
    void ShowGameSuccessPanel() override;
};
