#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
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
class UISKillManager;
struct ItemUpgradeEvent;
struct MissionEvent;
struct PickUpEvent;
struct WeaponUpgradeEvent;

// The display of a run. It is made of the parts in display/, each of which follows the run and answers its taps by
// itself. This class readies them for a run, hands them what is picked up, and leads to the pause.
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

    static void Initialize(bool visiable);  // true: a run is about to begin, and the next Show is its first
    static void Show();                     // the run has begun, or goes on
    static void Hide(bool destroy);

    // The lesson of the blow that kills all is given once.
    static bool isYJBSActivityGuide();
    static void endYJBSActivityGuide();

    bool isBlocked() const;  // no skill now: the holiday boss is beaten or has the stage
    void ChangeNewYearUI();  // the holiday boss was hit
    void comboReset();
    void resetPetSKillIconOnly() { initPetSkill({}); }
    void initPetSkill(PetId pet);  // sets the pet's key up; none: for the one that is along
    void PlayQuenthHelpBtnOutFromScreen();
    void ResetQuenthHelpBtnTweenPos();

    void OnClickPaueGame();                         // unless the hero is in the midst of something
    void OnClose() override { OnClickPaueGame(); }  // the back key

    void setUp() override;
    void removed() override;
    static void describe(Description<GameRunUI>& d);

private:
    void RefreshPage();
    void resetData();
    bool pause();
    void OnApplicationPause(bool leaves);
    void OnEvent_PickUp(PickUpEvent& event);
    void OnEvent_Task(MissionEvent& event);
    void OnEvent_Upgrade(ItemUpgradeEvent& event);
    void OnEvent_WeaponUpgrade(WeaponUpgradeEvent&);
    std::vector<Ref<Node>> sliding;  // groups that come in from the edges when a run begins
    bool trueRefresh = true;
};
