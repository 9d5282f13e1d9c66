#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
#include "game/ui/ObjectMap.h"
#include <map>
class BossAttack;
class DefenseModel;
class FingerTrail;
class FlyingIcons;
class GameRunSkillButtonInfo;
class HurtVeil;
class MechKey;
class MissionLine;
class PropButtInfoContent;
class QuenthHelp;
class RunCombo;
class RunCounters;
class RunGuide;
class RunNews;
class TaskInfo;
class UISKillManager;
class Item;
struct ItemUpgradeEvent;
struct MissionEvent;
struct PickUpEvent;
struct PropShopItem;
struct WeaponUpgradeEvent;

enum class GameRunPanelPosition { LeftSkill, RightSkill, Prop, Task, Top };

// The display of a run. It is made of the parts in display/, each of which follows the run and answers its taps by
// itself. This class readies them for a run, hands them what the run asks for (GameRunRequests.cpp), and leads to the pause.
//
// It may be hidden and shown again at any time, as for a prompt: nothing of it passes or is lost meanwhile.
class GameRunUI : public GameScreen<GameRunUI> {
public:
    static constexpr const char* Name = "GameRunUI";

    Ref<RunCounters> mTopInfo;
    Ref<MissionLine> missionLine;
    Ref<RunCombo> mCombo;
    Ref<GameRunSkillButtonInfo> leftSkill, rightSkill;
    Ref<UISKillManager> mUISKillManager;
    Ref<MechKey> mech;
    Ref<PropButtInfoContent> rlProps;
    Ref<BossAttack> bossAttack;
    Ref<QuenthHelp> quenthHelp;
    Ref<DefenseModel> defenseModel;
    Ref<RunNews> news;
    Ref<FlyingIcons> icons;
    Ref<FingerTrail> trail;
    Ref<HurtVeil> hurt;
    Ref<RunGuide> guide;
    Ref<TaskInfo> mTaskUIInfo;

    // How a lent skill is fired: so many times, so many seconds apart, for so long. With `test`, owned ones are too, and
    // no skill counts as used.
    bool test = false;
    int cout = 7;
    float testCd = 0.1f, testDuration = 10;

    bool trueRefresh = true;  // the next Show refreshes the whole page

    static void Initialize(bool visiable);  // true: a run is about to begin, and the next Show is its first
    static void Show();                     // the run has begun, or goes on
    static void Hide(bool destroy);
    void RefreshPage();  // shows the hero, counters and mission of a run that begins
    void resetData();    // forgets the cooldowns, loans and bars of the last run

    // The lesson of the blow that kills all is given once.
    static bool isYJBSActivityGuide();
    static void endYJBSActivityGuide();

    void ShowPosition(GameRunPanelPosition position, bool visiable, bool force);
    float calcScore() const;  // not the score that is stored: BufferManager makes that

    // Counters
    void RefreshBlood();
    void setBloods(int blood);  // fewer than before count as a hit
    void RefreshCoin();
    void RefreshKiller();

    // News. The static ones do nothing outside a run.
    static void showCombo(int count);  // 0 ends it, anything else adds one hit
    void comboReset();
    void ListenerCombo();  // ends a combo whose last hit is too long ago
    void PlayComboTween();
    void PlayNumberTween();
    static void showRewardTips(int value, std::string_view type);
    static void ShowHelpMe(bool show);
    void SetChasePosition(Vec2 ofCanvas, int metres);  // −1 hides it
    void ShowWingTip();
    void CheckStroy();  // a second from now, a story that waits is told

    // Bosses
    static void SetBloodVisible(bool blood, bool power);
    static void setBossBlood(float blood, float power);  // from 0 to 1; nothing shows the power
    bool isBlocked() const;                              // no skill now: the holiday boss is beaten or has the stage
    void ChangeNewYearUI();                              // the holiday boss was hit
    void setSprineBossNoHP(bool state);
    void setSprineBossInQTE(bool state);
    void PlayQuenthAngryFly();
    void PlayQuenthBossAngry() { PlayQuenthAngryFly(); }
    void PlayQuenthHelpBtnInToScreen();  // the friend who offers help slides in
    void PlayQuenthHelpBtnInToScreenEnd();
    void OnClickQuenthHelp();
    void PauseBossGame();  // holds the run for his offer, if the hero can stop now
    void ContinueGame();
    void PlayQuenthHelpBtnOutFromScreen();
    void ResetQuenthHelpBtnTweenPos();

    // Skills, the pet and the mech
    void RefreshSkill();
    void OnClickLeftSkill();
    void OnClickRightSkill();
    void OnClickPetSkill();
    void OnClickMechSkill();
    void UseMech();
    static Item& m_item();  // the mech
    void SetGuidMech(const CallBack_Void& tapped);
    void resetPetSKillIconOnly() { initPetSkill({}); }
    void initPetSkill(PetId pet);                  // sets the pet's key up; none: for the one that is along
    const std::string& getAtlas(int petId) const;  // of its skill's picture; below 0: of the one that the key shows by itself
    const std::string& atlasOfHero() const;
    void showGuide(int number, std::string_view name = {});  // a RunGuide::Step, and what it is called
    void HideGuide();

    // Props. A tap on one that this run has no key for does nothing.
    void OnClickDoubleCoin();
    void OnClickDoubleAttack();
    void OnClickShield();
    void OnClickYJBS();
    void UseProp(const PropShopItem& prop, int nums, bool force = false);  // a player who has none is offered `nums`; `force` is ignored
    void RefreshProps();
    void ResetShield();
    void breathPropFire(bool remind);
    void ShowBreath();  // for a while, a prop that would help asks to be used
    void CancelBreath();

    void OnClickPaueGame();   // unless the hero is in the midst of something
    void OnClose() override;  // the back key

    void setUp() override;
    void removed() override;
    void frameStep(float dt) override;
    static void describe(Description<GameRunUI>& d);

private:
    void clearForVictory(MissionEvent& event);
    void pause();
    void useProp(int propId, int nums);
    void checkStory();
    void OnApplicationPause(bool leaves);
    void OnEvent_PickUp(PickUpEvent& event);
    void OnEvent_Task(MissionEvent& event);
    void OnEvent_Upgrade(ItemUpgradeEvent& event);
    void OnEvent_WeaponUpgrade(WeaponUpgradeEvent&);
    std::vector<Ref<Node>> sliding;    // groups that come in from the edges when a run begins
    std::vector<Ref<Node>> keyGroups;  // hidden once the level is won
    std::map<GameRunPanelPosition, ItemInfos> objMaps;
    std::string m_normalAtlas, m_oldRoleAtlas, m_newRoleAtlas;
};
