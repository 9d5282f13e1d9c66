#pragma once
#include "game/core/Callback.h"
#include "game/core/ItemManager.h"
#include "game/events/rules/ActivityChristmasManager.h"
#include "game/events/rules/TreeStage.h"
#include "game/events/rules/TreeTools.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/GameScreen.h"
#include <optional>

class ChristmasTool;
class Label;
class Skeleton2D;
class Sprite;
class Tween;

// The money tree. Tools raise its power, and at each threshold it grows and drops a first harvest. At full power it
// is shaken, by tapping it or by shaking the phone, until the power is used up and it falls back to a bud.
// The growing is in ActivityChristmasMainPanel.cpp, the shaking in TreeHarvest.cpp.
class ActivityChristmasMainPanel : public GameScreen<ActivityChristmasMainPanel> {
public:
    static constexpr const char* Name = "ActivityChristmasMainPanel";
    static constexpr const char* LOG_NAME = "植树节界面";
    static constexpr int matureId = 1330;  // the item that counts matured trees

    static void Show(const CallBack_Void& callback);  // the callback runs when the screen closes
    void ShowPage();
    void OnClose() override;  // refused during the first visit's guide, and with a single shake left

    // Growing
    void OnClickUseBucket();
    void OnClickUseMagnifier();
    void OnClickUseSpade();
    void UseTreeTool(int index, ETreeToolEffectType toolType, const char* toolExtra, int powerAdd, EActivityVoiceType soundType);
    void EndPlayTweenBucket() { endTool(0); }
    void EndPlayTweenMagnifier() { endTool(1); }
    void EndPlayTweenSpade() { endTool(2); }
    void PlayPowerChange(bool isAdd, int nBegValue, int count);
    void UpdateToolState();
    void UpdateCursorValid();
    void OnClickOpenPackage();
    void OnClickToShop();

    // Shaking
    void ShowShakeState();
    void StartShake();
    void OnClickShakeTree();
    void ResetRoll();                  // forgets the jolts counted so far
    bool CheckRollValue(float value);  // the rise of one axis of the phone's acceleration; true: it was a jolt
    int maxRollCount = 1;              // jolts that make one shake
    void DropThings();
    void SetTreeShakeTimeOut();
    int isCrit(int state, int roll);  // the coins of a shake
    int multiplier = 0;               // of the last one, if it was a critical hit
    void CritShowEnd();
    void PlayTreeShaking();
    void PlayTreeShakingEnd();
    void PlayTreeShakingStop();
    void PlayTreeLowing();
    void TreeLowEnd();
    void ResetWaitingShakeAgain() { isWaitingShakeAgain = false; }

    void enabled() override { ShowPage(); }
    void frameStep(float) override;  // watches the phone
    static void describe(Description<ActivityChristmasMainPanel>& d);

private:
    // What a shake has brought. It waits in PendingRewards until its drops have fallen.
    struct Harvest {
        int coins = 0, pending = 0;
        int multiplier = 0;  // of a critical hit
        std::vector<ItemStack> items;
    };
    Harvest drawHarvest();
    enum LimitedTip { Growing, Shaking, UseTools, LIMITED_TIPS };

    static ActivityChristmasManager& Mngr() { return *ActivityChristmasManager::instance; }
    static int power() { return Mngr().nCurrTreePower(); }
    static float share(int power) { return float(power) / float(max(Mngr().TreePowerMax, 1)); }
    static void playVoice(EActivityVoiceType voice);
    int stageIndex() const { return max(reached - 1, 0); }
    int stagesReachedAt(int power) const;
    void playThen(const char* animation, bool loop, void (ActivityChristmasMainPanel::*next)());
    void loopTree(int stage);
    void showLimited(LimitedTip which, const char* tip);
    void setShaking(bool shaking);
    void showFill(float fill);

    void beginFirstVisit();
    void beginLaterVisit();
    void FristTreeAnimationShow();
    void FristTreeAnimationPlant();
    void passThreshold();
    void endTool(int index);
    Routine updatePowerValueIncrease(float rest, float step);
    Routine updatePowerValueDecrease(float rest, float step);
    void PlayTreeGrowing();
    void TreeGrowEnd();
    void showCrit();
    void payRemainingShakes();

    // From the layout
    std::vector<TreeStage> stage;
    std::vector<Ref<ChristmasTool>> vecTools;
    float fPowerAddSpeed = 0.01f;    // of the bar, a frame
    int nPhoneShakeWaitTimeMax = 0;  // seconds after which the hand replaces the phone's guide
    Ref<Skeleton2D> SpineTree;
    Ref<Sprite> SpFore, CritSprite;
    Ref<Label> LabPowerNum, LabMatured;
    Ref<Tween> tweenPosBarShake;
    Ref<Node> ObjCursor, title, DropParent, LayTools, guideHandBucket, HandTipToUseTool, PhoneShakeGuide, HandRealShakeTree;

    CallBack_Void callbackFun;
    int reached = 0;                                   // growth thresholds passed
    int nTempPowerShowBeg = 0, nTempPowerShowAdd = 0;  // the power before the last tool, and what that added
    bool isUsingTool = false;                          // from a tool's use until the bar has filled
    bool isGrowOrLow = false;                          // the tree is being planted, grows or falls back
    bool isShakingTree = false, isPlayingShakingTree = false, isWaitingShakeAgain = false;
    bool isMaxCritRolled = false, bHasPhoneShakeHappen = false;
    double tipAllowedAt[LIMITED_TIPS] = {}, guideShownAt = 0;  // interface time
    Vec3 lastAcceleration;
    int rollCount = 0;
    float curCD = 0;                       // seconds until the counted jolts are forgotten
    std::vector<Harvest> harvests;         // oldest first
    std::optional<Harvest> growthHarvest;  // drops when the tree has grown
};
