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
class MechButton;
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

// The display of a run (the HUD). It is made of the parts in display/, each of which follows the run and handles its
// taps by itself. This class resets them for a new run, forwards the run's requests to them (GameRunRequests.cpp), and
// opens the pause screen.
//
// It may be hidden and shown again at any time, as for a prompt. Cooldowns stand still meanwhile.
class GameRunUI : public GameScreen<GameRunUI> {
public:
    static constexpr const char* Name = "GameRunUI";

    Ref<RunCounters> mTopInfo;
    Ref<MissionLine> missionLine;
    Ref<RunCombo> mCombo;
    Ref<GameRunSkillButtonInfo> leftSkill, rightSkill;
    Ref<UISKillManager> mUISKillManager;
    Ref<MechButton> mech;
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

    // A lent skill is fired `cout` times, `testCd` seconds apart, for `testDuration` seconds. With `test` on, so are owned
    // skills, and no use is counted.
    bool test = false;
    int cout = 7;
    float testCd = 0.1f, testDuration = 10;

    bool trueRefresh = true;  // the next Show refreshes the whole page

    static void Initialize(bool visiable);  // true: resets everything for a run that is about to begin
    static void Show();                     // when the run begins, and again after each prompt
    static void Hide(bool destroy);
    void RefreshPage();  // fills in the hero, counters and mission of a new run
    void resetData();    // clears cooldowns, lent skills and boss bars

    // Whether the lesson on the one-hit kill is still to come.
    static bool isYJBSActivityGuide();
    static void endYJBSActivityGuide();

    void ShowPosition(GameRunPanelPosition position, bool visiable, bool force);
    float calcScore() const;  // not the stored score, which CalcScore of UI_Game_Interface computes

    // Counters
    void RefreshBlood();
    void setBloods(int blood);  // fewer lives than before are shown as a hit
    void RefreshCoin();
    void RefreshKiller();

    // News. The static ones do nothing outside a run.
    static void showCombo(int count);  // 0 ends it, anything else adds one hit
    void comboReset();
    void ListenerCombo();  // ends the combo if its last hit is too long ago
    void PlayComboTween();
    void PlayNumberTween();
    static void showRewardTips(int value, std::string_view type);
    static void ShowHelpMe(bool show);
    void showDamage(Vec2 ofCanvas, int lost);
    void SetChasePosition(Vec2 ofCanvas, int metres);  // −1 hides it
    void ShowWingTip();
    void CheckStroy();  // a second from now, plays the story that is due

    // Bosses
    static void SetBloodVisible(bool blood, bool power);
    static void setBossBlood(float blood, float power);  // from 0 to 1; nothing shows the power
    bool isBlocked() const;                              // no skills now: the holiday boss is beaten, or in a scene of his own
    void ChangeNewYearUI();                              // the holiday boss was hit
    void setSprineBossNoHP(bool state);
    void setSprineBossInQTE(bool state);
    void PlayQuenthAngryFly();
    void PlayQuenthBossAngry() { PlayQuenthAngryFly(); }
    void PlayQuenthHelpBtnInToScreen();  // the friend who offers help slides in
    void PlayQuenthHelpBtnInToScreenEnd();
    void OnClickQuenthHelp();
    void declineHelp();    // the player fights on alone
    void PauseBossGame();  // pauses the run for his offer, if the hero can stop now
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
    void initPetSkill(PetId pet);                  // sets the pet's button up; an empty id: for the equipped one
    const std::string& getAtlas(int petId) const;  // with the icon of its skill; below 0: of the equipped pet, else of the hero's own
    const std::string& atlasOfHero() const;
    void showGuide(int number, std::string_view name = {});  // a RunGuide::Step, and the name of what it teaches
    void HideGuide();

    // Props. These do nothing if this run has no button for the prop.
    void OnClickDoubleCoin();
    void OnClickDoubleAttack();
    void OnClickShield();
    void OnClickYJBS();
    void UseProp(const PropShopItem& prop, int nums, bool force = false);  // without stock, offers `nums` for sale; `force` is ignored
    void RefreshProps();
    void ResetShield();
    void breathPropFire(bool remind);
    void ShowBreath();  // for a while, the icon of a prop that would help swells and shrinks
    void CancelBreath();

    void OnClickPaueGame();   // refused while the hero is in the middle of an action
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
    bool canTeach() const;
    void OnEvent_PickUp(PickUpEvent& event);
    void OnEvent_Task(MissionEvent& event);
    void OnEvent_Upgrade(ItemUpgradeEvent& event);
    void OnEvent_WeaponUpgrade(WeaponUpgradeEvent&);
    std::vector<Ref<Node>> sliding;       // groups that slide in from the edges when a run begins
    std::vector<Ref<Node>> buttonGroups;  // hidden once the level is won
    std::map<GameRunPanelPosition, ItemInfos> objMaps;
    std::string m_normalAtlas, m_oldRoleAtlas, m_newRoleAtlas;
};
