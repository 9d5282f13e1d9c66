#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/activities/Celebration.h"
#include "game/core/Counting.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/events/tree/ActivityChristmasBuyPanel.h"
#include "game/events/tree/ChristmasTool.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sdk/LogSender.h"
#include <algorithm>

// Saved. The last two are stored inverted: 0 means that the tools were given, and that the tree is being shaken.
static constexpr const char* KEY_GUIDED = "is_first_enter_christmas_main_ui";
static constexpr const char* KEY_TOOLS = "is_add_tree_tools";
static constexpr const char* KEY_SHAKING = "is_on_shaking_tree";
static constexpr int FIRST_TOOLS = 10, SPADE = 2;
static constexpr float PLANTS_AFTER = 1, TIP_EACH = 1;  // seconds
static constexpr const char* LOOPS[] = {"shuya_xunhuan", "shumiao_xunhuan", "xiaoshu_xunhuan", "dashu_xunhuan"};
static constexpr const char* GROWTHS[] = {"shumiao", "xiaoshu", "dashu", "shuya"};

static constexpr const char* CARE_FIRST = "先用右侧道具，照顾一下小树吧！";
static bool isFirstShow() { return PlayerUtils::GetInt(KEY_GUIDED) == 0; }

// --- Opening and closing ---

void ActivityChristmasMainPanel::Show(const CallBack_Void& callback) {
    if (!open())
        return callback();
    instance->callbackFun = callback;
}

void ActivityChristmasMainPanel::ShowPage() {
    showFill(share(power()));
    title->setActive(Clock::now() < DateTime::of(2016, 3, 14));
    LabMatured->setText(textOf("{}", ItemManager::instance->count(matureId)));
    UpdateCursorValid();
    if (isFirstShow())
        beginFirstVisit();
    else
        beginLaterVisit();
    UpdateToolState();
}

void ActivityChristmasMainPanel::beginFirstVisit() {
    isGrowOrLow = true;
    SpineTree->node().setActive(false);
    if (PlayerUtils::GetInt(KEY_TOOLS, 1) == 1) {
        for (const Ref<ChristmasTool>& tool : vecTools)
            ItemManager::instance->AddItem(tool->ItemID, FIRST_TOOLS);
        PlayerUtils::Save(KEY_TOOLS, 0);
    }
    vecTools.at(SPADE)->highlight(true);
    after(PLANTS_AFTER, &ActivityChristmasMainPanel::FristTreeAnimationShow);
}
void ActivityChristmasMainPanel::FristTreeAnimationShow() {
    SpineTree->node().setActive(true);
    playThen("chuchang", false, &ActivityChristmasMainPanel::FristTreeAnimationPlant);
}
void ActivityChristmasMainPanel::FristTreeAnimationPlant() {
    guideHandBucket->setActive(true);
    loopTree(reached);
    isGrowOrLow = false;
}

void ActivityChristmasMainPanel::beginLaterVisit() {
    Random::current().pick(vecTools)->highlight(true);
    setShaking(power() >= Mngr().TreePowerMax || (power() > 0 && PlayerUtils::GetInt(KEY_SHAKING, 1) == 0));
    reached = isShakingTree ? int(stage.size()) : stagesReachedAt(power());  // a mature tree yields the last stage's harvest to its end
    loopTree(reached);
    if (isShakingTree)
        ShowShakeState();
}

void ActivityChristmasMainPanel::OnClose() {
    if (isFirstShow())
        return showLimited(UseTools, CARE_FIRST);
    if (isShakingTree && power() <= Mngr().TreePowerDecreaseSpeed)
        return;
    if (growthHarvest)
        harvests.push_back(*std::exchange(growthHarvest, std::nullopt));
    while (!harvests.empty())
        SetTreeShakeTimeOut();
    if (isShakingTree)
        payRemainingShakes();
    close();
    std::exchange(callbackFun, {})();
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->node().component<MapButtons>()->UpdateTreeTexture();
}

void ActivityChristmasMainPanel::OnClickOpenPackage() {
    LogSender::SendPageLog(true, LOG_NAME, "辛勤礼包界面");
    if (isFirstShow())
        return showLimited(UseTools, CARE_FIRST);
    ActivityChristmasBuyPanel::Show();
}
void ActivityChristmasMainPanel::OnClickToShop() { ModelLevel_Interface::getInterface()->OnToolsAdd1(); }

// --- Shared by growing and shaking ---

void ActivityChristmasMainPanel::playVoice(EActivityVoiceType voice) {
    ModelLevel_Interface::getInterface()->PlayChiristmasActivitySound(voice, true);
}

int ActivityChristmasMainPanel::stagesReachedAt(int power) const {
    return int(std::count_if(stage.begin(), stage.end(), [power](const TreeStage& next) { return power >= next.growthValue; }));
}

void ActivityChristmasMainPanel::playThen(const char* animation, bool loop, void (ActivityChristmasMainPanel::*next)()) {
    SpineTree->play(animation, loop);
    after(SpineTree->duration(animation), next);
}
void ActivityChristmasMainPanel::loopTree(int stage) { SpineTree->play(LOOPS[min(stage, int(std::size(LOOPS)) - 1)], true); }

void ActivityChristmasMainPanel::showLimited(LimitedTip which, const char* tip) {
    if (const double now = Stage::current().interfaceTime; now >= tipAllowedAt[which]) {
        tipAllowedAt[which] = now + TIP_EACH;
        Tips::show(tip);
    }
}

void ActivityChristmasMainPanel::setShaking(bool shaking) {
    isShakingTree = shaking;
    PlayerUtils::Save(KEY_SHAKING, int(!shaking));
}

// --- Tools ---

void ActivityChristmasMainPanel::UpdateToolState() {
    for (const Ref<ChristmasTool>& tool : vecTools)
        tool->showCount();
}

void ActivityChristmasMainPanel::OnClickUseBucket() {
    UseTreeTool(0, ETreeToolEffectType::Type_Bucket, "使用水壶道具", Mngr().BucketPowerAdd, EActivityVoiceType::TreeEff_UseBucket);
}
void ActivityChristmasMainPanel::OnClickUseMagnifier() {
    UseTreeTool(1, ETreeToolEffectType::Type_Magnifier, "使用放大镜道具", Mngr().MagnifierPowerAdd, EActivityVoiceType::TreeEff_UseMagnifier);
}
void ActivityChristmasMainPanel::OnClickUseSpade() {
    UseTreeTool(SPADE, ETreeToolEffectType::Type_Spade, "使用铁锹道具", Mngr().SpadePowerAdd, EActivityVoiceType::TreeEff_UseSpade);
}

void ActivityChristmasMainPanel::UseTreeTool(int index, ETreeToolEffectType toolType, const char* toolExtra, int powerAdd,
                                             EActivityVoiceType soundType) {
    HandTipToUseTool->setActive(false);
    if (isGrowOrLow)
        return showLimited(Growing, "树木生长，请勿培育");
    for (const Ref<ChristmasTool>& tool : vecTools)
        tool->highlight(false);
    if (isShakingTree || isPlayingShakingTree)
        return showLimited(Shaking, "摇树不能终止，请继续摇树");
    ChristmasTool& tool = *vecTools.at(std::size_t(index));
    if (!tool.UseTool(toolType, toolExtra))
        return;

    isUsingTool = true;
    Tips::show(textOf("小树能量 +{}", powerAdd));
    endRoutines("updatePowerValueIncrease");
    showFill(share(power()));
    UpdateCursorValid();
    PlayerUtils::Save(KEY_GUIDED, 1);
    nTempPowerShowBeg = power();
    Mngr().setCurrTreePower(min(sumWithin(power(), powerAdd), Mngr().TreePowerMax));
    nTempPowerShowAdd = power() - nTempPowerShowBeg;
    if (stagesReachedAt(power()) > reached)
        passThreshold();
    if (soundType != EActivityVoiceType::TreeEff_None)
        playVoice(soundType);
    guideHandBucket->setActive(false);
    tool.playAction();
}

void ActivityChristmasMainPanel::passThreshold() {
    reached = stagesReachedAt(power());
    isGrowOrLow = reached < int(stage.size());  // it grows when the bar has filled
    if (isGrowOrLow) {
        growthHarvest = drawHarvest();
        return;
    }
    Tips::show("能量值已满，可以摇树了");
    tweenPosBarShake->restart();
    setShaking(true);
    ItemManager::instance->AddItem(matureId, 1);
    LabMatured->setText(textOf("{}", ItemManager::instance->count(matureId)));
}

void ActivityChristmasMainPanel::endTool(int index) {
    vecTools.at(std::size_t(index))->endAction();
    PlayPowerChange(true, nTempPowerShowBeg, nTempPowerShowAdd);
}

// --- The power bar ---

void ActivityChristmasMainPanel::showFill(float fill) {
    SpFore->fill = clamp(fill, 0.0f, 1.0f);
    ObjCursor->setActive(fill > 0 && fill < 1);
    ObjCursor->setLocalPosition({0, SpFore->fill * SpFore->size.y, 0});
}
void ActivityChristmasMainPanel::UpdateCursorValid() {
    LabPowerNum->setText(textOf("{}/{}", power(), Mngr().TreePowerMax));
    showFill(SpFore->fill);
}

void ActivityChristmasMainPanel::PlayPowerChange(bool isAdd, int nBegValue, int count) {
    endRoutines();
    UpdateCursorValid();
    if (!isAdd)
        return run(updatePowerValueDecrease(share(min(nBegValue, count)), fPowerAddSpeed * 3));
    const float added = share(min(count, Mngr().TreePowerMax - nBegValue));
    tweenPosBarShake->restart();
    run(updatePowerValueIncrease(added, fPowerAddSpeed * (added <= 0.025f ? 3 : added <= 0.05f ? 4 : 10)));
}

Routine ActivityChristmasMainPanel::updatePowerValueIncrease(float rest, float step) {
    for (; rest > step; rest -= step) {
        showFill(min(SpFore->fill + step, share(power())));
        AWAIT(nextFrame());
    }
    showFill(share(power()));
    if (power() >= Mngr().TreePowerMax) {
        loopTree(reached);  // one strong tool may have passed several stages
        ShowShakeState();
    }
    if (isGrowOrLow && !pending(&ActivityChristmasMainPanel::TreeGrowEnd))  // two tools may end one after the other; the tree grows once
        PlayTreeGrowing();
    isUsingTool = false;
}

Routine ActivityChristmasMainPanel::updatePowerValueDecrease(float rest, float step) {
    for (; rest > step; rest -= step) {
        showFill(SpFore->fill - step);
        AWAIT(nextFrame());
    }
    showFill(share(power()));
    if (power() < 1) {
        HandRealShakeTree->setActive(false);
        PhoneShakeGuide->setActive(false);
        bHasPhoneShakeHappen = false;
        LayTools->setActive(true);
    }
}

// --- Growth ---

void ActivityChristmasMainPanel::PlayTreeGrowing() {
    playThen(GROWTHS[min(stageIndex(), int(std::size(GROWTHS)) - 1)], false, &ActivityChristmasMainPanel::TreeGrowEnd);
    playVoice(EActivityVoiceType::TreeGrowUp);
    Celebration::burst(*DropParent);
}
void ActivityChristmasMainPanel::TreeGrowEnd() {
    loopTree(reached);
    DropThings();
    isGrowOrLow = false;
}

void ActivityChristmasMainPanel::describe(Description<ActivityChristmasMainPanel>& d) {
    FIELDS(d, stage, vecTools, fPowerAddSpeed, nPhoneShakeWaitTimeMax, maxRollCount);
    CHILDREN(d, SpineTree, SpFore, CritSprite, LabPowerNum, LabMatured, tweenPosBarShake, ObjCursor, title, DropParent, LayTools, guideHandBucket,
             HandTipToUseTool, PhoneShakeGuide, HandRealShakeTree);
    MESSAGES(d, OnClickUseBucket, OnClickUseMagnifier, OnClickUseSpade, EndPlayTweenBucket, EndPlayTweenMagnifier, EndPlayTweenSpade,
             OnClickOpenPackage, OnClickToShop, StartShake);
}
