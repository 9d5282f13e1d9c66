#pragma once
#include "engine/base/Current.h"
#include "engine/base/Vec.h"
#include "game/basics/ItemType.h"
#include "game/basics/StoryType.h"
#include "game/core/Callback.h"
#include "game/events/rules/BossAttackType.h"
#include <vector>

class Node;
struct BossStepConfig;  // of the holiday boss's activity

enum class RuneType { Red_Rune, Green_Rune, Blue_Rune, Cyan_Blue_Rune, Yellow_Rune, Pony_roll1, Pony_roll2, Pony_roll3 };

// All that a run asks of the screens and of the player's data. The game makes one before the first run;
// rules reach it as GameConfig::gameInterface. By itself it answers as if there were no screens: tests
// derive from it and override what they look at.
class IGameInterface : public Current<IGameInterface> {
public:
    IGameInterface() = default;
    virtual ~IGameInterface() = default;

    // Health bars. Those of the road lie on their node (enemyBloodPlane) and answer by themselves.
    virtual void ResetBlood(Node& bar, int hitpoint, int level);  // full, with this level shown
    virtual bool UpdateBlood(Node& bar, int lost);                // true: it is empty now
    virtual void SetBloodValue(Node& bar, int value);
    virtual int GetBloodValue(Node& bar);

    virtual void SetIsMissionFailed(bool) {}
    virtual void SetCurMission(int /*index*/) {}
    virtual void SetToolsVisible(bool) {}  // the prop buttons
    virtual const char* GetUIActionName(int /*index*/) { return ""; }
    virtual bool GetGamePauseState() { return false; }      // the screens hold the run paused
    virtual bool IsOpenMusic() { return true; }             // the player's sound switch
    virtual void setToolsIndex(ItemType, int /*value*/) {}  // marks a prop's button; 0 brings it in
    virtual void FlushAll() {}
    virtual int GetMaxHp(int /*roleId*/) { return 0; }
    virtual void HideGameRunPanel() {}
    virtual void SetEnemyDiedAddValue(int) {}

    // The trail that follows a finger
    virtual void SetEffectionActive(bool) {}
    virtual void SetEffectionPosition(Vec3 /*ofCanvas*/) {}

    // Warnings, tips and numbers of the run's display
    virtual void SetWarning(bool) {}
    virtual bool GetWarning() { return false; }
    virtual void SetReadyAttack(bool) {}
    virtual void SetInstructGame(int /*index*/) {}
    virtual void SetTipsShowIndex(int /*index*/) {}  // a StoryInterface::Tip or NONE
    virtual int GetTipsShowIndex() { return -1; }
    virtual Vec2 GetResoureWH() { return {720, 1280}; }  // the size in which screens are laid out
    virtual void SetCheckAddHp(int /*gained*/) {}
    virtual void SetAddHpPosition(Vec3 /*ofCanvas*/) {}
    virtual void SetRoleHurt(bool) {}  // the red flash
    virtual int GetHeroId() { return 100; }
    virtual int GetHeroLevel(int /*roleId*/) { return 1; }
    virtual void ShowLostLifeUI(Point, int /*lost*/) {}
    virtual float GetComboShowTime() { return 1; }  // seconds within which kills chain into a combo
    virtual void SetComboValue(int) {}
    virtual void AddSkillExperience(int) {}
    virtual void AfterLoadingEvent() {}  // the level is loaded
    virtual int GetItemToolsUseTime(int /*itemId*/) { return 0; }
    virtual void ClearGameMissionList() {}
    virtual void SetWarningTimeNow(bool) {}
    virtual void SetIsMissionEnd(bool) {}
    virtual void SetCurrentMissonValue(int) {}
    virtual void ShowUIGameRun(bool) {}  // the whole display
    virtual void SetYiJiBiSha(bool) {}
    virtual int GetRoleCurrentAttack(int /*notUsed*/) { return 10; }  // of one hit, before chance and bonuses
    virtual void AddPlayerCurrency(RuneType, int) {}
    virtual int GetPlayerCurrency(RuneType) { return 0; }
    virtual void SetXiaLaKuang(StoryType) {}  // the story's banner
    virtual int GetStoryIndex(StoryType type) { return int(type) - 1; }
    virtual bool CheckStory7(StoryType) { return false; }
    virtual void ResetUI_yijibiSha() {}
    virtual void ResetDatas() {}
    virtual void SetChaseAfterDistance(int) {}
    virtual void SetMaxChaseAfterDistance(int) {}
    virtual void SetLeftBtnIndex(int) {}
    virtual void ResetYiJiBisha() {}
    virtual float GetReadyTime() { return 0; }  // seconds for which the attack prompt showed
    virtual float GetShieldTime() { return 0; }

    // The run as a whole
    virtual void ShowGameRunPanel() {}  // opens the display: the run has begun
    virtual void OnPlayerDie() {}       // offers revival; the screens answer with Revive or an end
    virtual void ShowGameSuccessPanel() {}
    virtual float GetScore() { return 0; }
    virtual void ShowSuccessPrompt() {}  // the goal is reached, the way to the door remains
    virtual void ShowStory(int /*id*/) {}
    virtual void SetGuidMech(CallBack_Void whenRead) { whenRead(); }  // tells about the mech that waits on the road
    virtual void PlaySkillSound(int /*skillId*/) {}
    virtual void ShowBusPrompt(bool) {}
    virtual void SetBloodVisible(bool /*blood*/, bool /*power*/) {}  // the boss's bars
    virtual void SetBloodPercent(float /*blood*/, float /*power*/) {}
    virtual void ShowFruitWord(int /*coins*/) {}
    virtual void UpdateComboCount(int) {}  // 0 ends the combo, anything else adds one hit
    virtual void changeDefenseModelValue(float) {}

    // The holiday boss lives on between runs
    virtual int GetCurrentNianBossHp() { return 0; }
    virtual void ChangeNianBossHp(int /*lostBloodOnce*/) {}
    virtual int GetBossLevelAttack_(BossAttackType) { return 0; }
    virtual void PlayQuenthBossAngry() {}
    virtual const std::vector<int>* GetCurVecAngryHP_() { return nullptr; }
    virtual int GetCurLastBeatHP_() { return 500; }
    virtual void SaveNianBossHp(int /*lostBloodAll*/) {}
    virtual int GetNianBossStep() { return 0; }
    virtual const std::vector<BossStepConfig>* GetBossStepCfgVO(int /*index*/) { return nullptr; }

    virtual void SetFirecrackerIcon(bool /*remind*/) {}
    virtual void ShowWhiteScreen() {}  // raises WhiteShineMax at its peak
    virtual void ClearProtectItemCdTime() {}
    virtual void SetChasePosition(Point, int /*metres*/) {}  // −1 hides the label
    virtual int GetWingValue() { return 0; }                 // below 1: the hero has no wing
    virtual bool CheckRewardServerControl() { return false; }
    virtual bool balloonBringsOffer() { return false; }  // after the run, if it is won
    virtual int GetItemCount(int /*itemId*/) { return 0; }
};
