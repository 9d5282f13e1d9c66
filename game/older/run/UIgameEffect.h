#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

class Button;
class ChaseKillPanel;
class MissionBanner;
class Particles;
class PositionTween;
class Tween;
struct UIGameMisson;

// The effects layer of the older run display. Each frame it polls RunDisplay for what the run has requested: numbers,
// bursts, banners and dialogues. ChaseKillPanel and MissionBanner below it do the same for theirs.
class UIgameEffect : public Component {
public:
    static inline Ref<UIgameEffect> instance;

    void _FlushAll();        // for a new run
    void reset();            // stops everything under way
    void resetDictionary();  // hides bursts, numbers and warnings

    // The mission banner
    void reSetMission(const UIGameMisson& mission);
    void refreshMissionNum(int number);           // `number` is what is left to do
    Routine Missiondelay(Ref<PositionTween> tp);  // plays it backwards after two seconds

    // The chase
    int chasedistance = 0;  // while above 0, the panel leaves when the hero has caught up
    void checkChaseAfter_process(int curDistance, int MaxDistance, bool forceReset = false);  // `forceReset` is ignored
    void ClickDiJiZhuiSha();                                                                  // pays, then calls the next one
    void ChaseAfterRun();                                                                     // ends the chase with a kill
    void reset_ChaseAfter();

    // The buttons at the left edge
    void PlayLeftBtns(Node& button) { run(offerLeftButton(&button)); }
    void ClickYiJiBiSha(Button& button);
    void ClickProtect(Button& button);
    Routine PlayYiJiBiSha(Ref<Node> banner);  // its glyphs grow; then UI_yijibiSha plays them

    void created() override;
    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<UIgameEffect>& d);

private:
    void checkNumbers();
    void checkStory();
    void checkChase();
    void checkWarnings();
    Routine PlayCoinChange(Ref<Node> coin, Vec3 at);
    Routine PlayJianxueValue(Ref<Node> number, int value);
    Routine PlayXialaKuang();
    Routine PlayRoleDialog();
    Routine offerLeftButton(Ref<Node> button);
    Routine PlayClickLeftBtns(Ref<Node> button);
    void hideDialogue();
    void hideOwner(Tween& finished);

    Ref<Node> coins, numbers;  // their children are the two pools
    Ref<Node> coinp, RoleAddBlood, xiaLaKuang, narrator, heroSays, readyAttack, LevelUpWarning, warning;
    Ref<Particles> biaoxueAnim;
    Ref<ChaseKillPanel> chase;
    Ref<MissionBanner> MissionSystem;
    float addHpShowTime = 0.2f, YJBS_delayTime = 2, YJBS_ComeOutTime = 0.05f, shieldTime = 3, StayTime = 2;
};
