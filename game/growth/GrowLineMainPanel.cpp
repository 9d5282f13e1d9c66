/*
 * Runs the training screen, where coins raise five values one click at a time or all together at a
 * discount. Saved levels and row states let a visit begin with what the player last saw and then
 * reveal what has changed since. A purchase changes the data first, in GrowLineDataManager, and
 * then the bars run from the old state to the new one. While a bar moves or a row waits in
 * waitingRows, canClick() refuses further training. Item events and the hero corner call back into
 * the refresh methods here.
 */
#include "game/growth/GrowLineMainPanel.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include "game/growth/FightPoints.h"
#include "game/growth/GrowHeroCorner.h"
#include "game/growth/GrowLineUpgradeAnimControll.h"
#include "game/growth/TrainLevelBar.h"
#include "game/growth/UIGrowLineBuyRmbStarPanel.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/shop/ShopUI.h"
#include "game/sounds/UIMusicManager.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/ObjectMap.h"
#include "game/ui/kit/CentredRow.h"
#include "game/ui/kit/Effect.h"
#include "game/ui/kit/GuideFinger.h"
#include <algorithm>

using Line = GrowLineDataManager;
static constexpr const char *KEY_SHOWN_LEVEL = "TrainShowLevel", *KEY_SHOWN_STARS = "TrainShowStarNum", *KEY_GUIDED = "NeedShowGrowLineGuide";
// The order matters: oldGrowValueStatusList is filled in this order but read by the number of the
// type, so each type must stand at the position equal to its value.
static constexpr GrowType ALL_TYPES[] = {GrowType::Score, GrowType::ItemTime, GrowType::Coin, GrowType::Attack, GrowType::Crit};
static constexpr float BUTTON_DELAY = 2, REVEAL_WHEN_UNCHANGED = 1, LEVEL_REVEAL = 0.6f, REVEAL_AFTER_LEVEL = 0.5f, REVEAL_SHAKE = 0.8f;  // seconds
static constexpr float ONE_KEY_SHARE = 0.8f;  // of the full price
static constexpr int ONE_KEY_ITEM = 3000;     // in the spending log
static constexpr int POINTS_OF_HERO_LEVEL = 1000;
static constexpr Vec3 BESIDE_HERO_BUTTON{183, -500, 0}, ALONE{0, -500, 0};

// Picks the smallest pack that covers the gap: 10'000 missing coins give the pack of 10'000,
// 10'001 the one of 30'000. Above 30'000 it is the largest, whatever the gap.
static int coinPackFor(const PayConfigItem&, int, int missing) { return missing <= 10'000 ? 10'000 : missing <= 30'000 ? 30'000 : 300'000; }

static void buyForCoins(int coins, int itemId, int level, const Callback<Sale>& grant) {
    const PayConfigItem price{.priceInCoin = coins};
    buy(&price, {.topUp = coinPackFor}, {PayReason::Buy, itemId, level, -1, GrowLineMainPanel::PAGE}, grant);
}

// Rounds down: 1234 coins become 987. The label and the purchase both use this, so that the price
// shown is the price charged.
static int discounted(int coins) { return int(float(coins) * ONE_KEY_SHARE); }

// --- Opening and closing ---

void GrowLineMainPanel::setUp() {
    GameEventDispatcher::addListener(this, &GrowLineMainPanel::OnItemCountChangeListener);
    // The first visit of all begins at the level of the bought stars alone, and counts up from there.
    if (const int stars = PlayerUtils::GetInt(KEY_SHOWN_STARS); stars >= 0) {
        const int bought = Line::instance->GetRmbStarNum();
        PlayerUtils::Save(KEY_SHOWN_LEVEL, Line::instance->GetTrainLevelByStarNum(stars - bought, bought));
        // A negative number makes the test above fail from now on, so this conversion happens
        // once.
        PlayerUtils::Save(KEY_SHOWN_STARS, -1);
        OldGrowValueStatusSave();
    }
    HasStarObj->begin(PlayerUtils::GetInt(KEY_SHOWN_LEVEL, 1));
}

void GrowLineMainPanel::Show(bool isFromInGame, int) {
    ModelLevel_Interface::getInterface()->SetNeedFlyStarNum(0);  // he sees them here
    GrowLineMainPanel& screen = *open(Depth::onTop(0));
    screen.isFromInGame = isFromInGame;
    screen.setDelayOver(false);
    screen.after(BUTTON_DELAY, &GrowLineMainPanel::endDelay);
    // The remembered states must be loaded before RefreshPage(true), which reads one for each
    // type.
    screen.OldGrowValueStatusLoad();
    // Sets the corner's hero, whose level the right button and the fight points below depend on.
    screen.corner->ShowRoleModel();
    screen.showTraining(true);
    screen.RefreshPage(true);
    // Comes after RefreshPage, which may have started a count, so that the screen opens with the
    // full number at once.
    screen.FightPointImgsObj->SetFightPoint(screen.fightPoints());
    UIMusicManager::instance->PlayGrowlineEnter();
}

void GrowLineMainPanel::setDelayOver(bool over) {
    // Both buttons follow the flag: they stay disabled for the first two seconds, and their click
    // handlers test the delay as well.
    bDelayOver = over;
    RightButtonObj->component<Button>()->setEnabled(over);
    corner->enableButton(over);
}

void GrowLineMainPanel::OnClickClose() {
    // In the wake view, closing only leads back to training. The screen itself closes when the
    // guide is gone and no bar is running.
    if (corner->isShowWakeUp())
        return corner->HideSuperWakeUp();
    if (trainGuideObject->isShown() || !canClick())
        return;
    SaveLevelData();
    close();
    if (!isFromInGame && ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->SetSelfValid(true);
}

void GrowLineMainPanel::SaveLevelData() const {
    // What is saved here is where the next visit starts, so changes made elsewhere in between can
    // be revealed then.
    PlayerUtils::Save(KEY_SHOWN_LEVEL, Line::instance->GetTrainLevel());
    OldGrowValueStatusSave();
}

void GrowLineMainPanel::OldGrowValueStatusSave() const {
    for (const GrowType type : ALL_TYPES)
        GrowValuesStatus::current(type).remember(type);
}

void GrowLineMainPanel::OldGrowValueStatusLoad() {
    oldGrowValueStatusList.clear();
    for (const GrowType type : ALL_TYPES)
        oldGrowValueStatusList.push_back(GrowValuesStatus::remembered(type));
}

// --- The page ---

void GrowLineMainPanel::RefreshPage(bool needShowOld) {
    corner->ShowRoleModel();
    // With an unchanged level the rows are checked after 1 second. With a new one the level bar
    // moves after 0.6 seconds and the check follows 0.5 seconds later, so that the unlocking is
    // seen after its cause.
    if (const int level = Line::instance->GetTrainLevel(); level == PlayerUtils::GetInt(KEY_SHOWN_LEVEL))
        after(REVEAL_WHEN_UNCHANGED, &GrowLineMainPanel::CheckGrowValuesStatus);
    else {
        PlayerUtils::Save(KEY_SHOWN_LEVEL, level);
        // Several changes in quick succession restart the wait instead of each starting a reveal.
        cancel(&GrowLineMainPanel::ShowRealStarNum);
        after(LEVEL_REVEAL, &GrowLineMainPanel::ShowRealStarNum);
    }
    // On opening, rows show their remembered state, so one unlocked since then still looks locked
    // until CheckGrowValuesStatus. Later refreshes show the present state, but leave the rows
    // alone while the star panel is open.
    for (const GrowType type : ALL_TYPES)
        if (needShowOld)
            rowOf(type).show(type, oldGrowValueStatusList.at(std::size_t(type)));
        else if (!UIGrowLineBuyRmbStarPanel::instance)
            RefreshGrowValues(type);
    RefreshFightPoint();
    corner->RefreshLeftButton();
    RefreshRightButton();

    // The guide can only be left by its button, so it needs one.
    Node& firstButton = rowOf(GrowType::Score).upgradeButton();
    if (PlayerUtils::GetInt(KEY_GUIDED) == 0 && firstButton.active())
        trainGuideObject->pointAt(firstButton, {}, true);
    else
        trainGuideObject->hide();
}

void GrowLineMainPanel::refresh() {
    if (!corner->hero())  // Show() is still to fill the page
        return;
    corner->showPrices();
    for (const Ref<GrowValueObj>& row : GrowValueObjList)
        row->showPrices();
    RefreshRightButton();
}
void GrowLineMainPanel::RefreshGrowValues(GrowType type) { rowOf(type).show(type, GrowValuesStatus::current(type)); }

void GrowLineMainPanel::showTraining(bool shown) {
    for (const Ref<GrowValueObj>& row : GrowValueObjList)
        ObjectMap(row->node()).setVisible(shown);
    FightPointObj->setActive(shown);
    HasStarObj->node().setActive(shown);
    RefreshRightButton();
}

void GrowLineMainPanel::ShowRealStarNum() {
    // A bar already in motion is left to finish. While the star panel is open, the check of the
    // rows is left out too.
    if (!HasStarObj->isPlayingRationChange())
        HasStarObj->showLevel(Line::instance->GetTrainLevel());
    if (!UIGrowLineBuyRmbStarPanel::instance)
        ShowCheckGrowValueStatus();
}

void GrowLineMainPanel::ShowCheckGrowValueStatus() { after(REVEAL_AFTER_LEVEL, &GrowLineMainPanel::CheckGrowValuesStatus); }

void GrowLineMainPanel::CheckGrowValuesStatus() {
    for (const GrowType type : ALL_TYPES) {
        GrowValueObj& row = rowOf(type);
        // Picks rows that still look locked although their type no longer is. Rows in motion, or
        // any row while some wait their turn, are passed over so that two animations don't mix.
        if (!row.looksLocked() || row.animator->isPlaying() || !waitingRows.empty() || GrowValuesStatus::current(type).isLock)
            continue;
        row.shake(REVEAL_SHAKE);
        RefreshGrowValues(type);
    }
}

int GrowLineMainPanel::fightPoints() const {
    // With 2300 points from training, a hero of level 5 brings the sum to 7300.
    return Line::instance->GetFightPoint() + POINTS_OF_HERO_LEVEL * ItemManager::instance->level(corner->hero().value);
}

void GrowLineMainPanel::RefreshFightPoint() { FightPointImgsObj->ShowNewFightPoint(fightPoints()); }

void GrowLineMainPanel::RefreshRightButton() {
    const int price = Line::instance->GetOneKeyUpgradeNeedCoinAll();
    const bool allAtTop = std::ranges::all_of(ALL_TYPES, [](GrowType type) { return Line::instance->GetGrowLevel(type) >= Line::TRAIN_ITEM_SIZE; });
    OldNumLabel->setText(price > 0 ? textOf("[s]{}[/s]", price) : "0");
    NewNumLabel->setText(textOf("{}", discounted(price)));
    NewNumLabel->node().setActive(price > 0);
    oneKeyPrice->layOut();
    // Below the top level the hero's button needs room at its side; at the top level that button
    // is hidden and this one moves to the middle.
    RightButtonObj->setLocalPosition(ItemManager::instance->level(corner->hero().value) < RoleLevelProperty::HIGHEST ? BESIDE_HERO_BUTTON : ALONE);
    RightButtonObj->setActive(!allAtTop && !corner->isShowWakeUp());
}

void GrowLineMainPanel::ShowUpgradeEffect() { upgradeEffect->play(); }

void GrowLineMainPanel::ShowCongratulateEffect(const std::string& gain) {
    BigSucessEffectObj->stop();
    CongratulateLabel->setText(gain);
    CongratulateEffectObj->play();
}

void GrowLineMainPanel::OnItemCountChangeListener(ItemCountChangeEvent& event) {
    // Other items can only matter to the hero here, and in the wake view even he is left alone, as
    // closing it shows him afresh. Bought stars can change the training level, hence the full
    // refresh.
    if (event.itemId != Line::RmbStarItemId) {
        if (!corner->isShowWakeUp())
            corner->ShowRoleModel();
        return;
    }
    RefreshPage(false);
    HasStarObj->runToPresent();
}

// --- Training ---

bool GrowLineMainPanel::canClick() const {
    return waitingRows.empty() && std::ranges::none_of(GrowValueObjList, [](const Ref<GrowValueObj>& row) { return row->animator->isPlaying(); });
}

void GrowLineMainPanel::OnClickUpGrade(Button& button) {
    if (!canClick())
        return;
    // All rows share this handler; the row above the button in the tree tells which value is
    // meant.
    const GrowType type = button.node().componentAbove<GrowValueObj>()->type();
    if (type == GrowType::Score && trainGuideObject->isShown()) {
        trainGuideObject->hide();
        PlayerUtils::Save(KEY_GUIDED, 1);
    }
    DoUpgradeGrowValue(type);
}

void GrowLineMainPanel::DoUpgradeGrowValue(GrowType type) {
    // Taken before the purchase, because the bar needs the old level and clicks as its start once
    // the data has changed.
    const GrowValuesStatus before = GrowValuesStatus::current(type);
    const Row<GrowData_DetailConfig> detail = Line::instance->GetGrowData_DetailConfig(type, before.Level);
    if (!detail || before.isLock || before.Level >= Line::TRAIN_ITEM_SIZE)
        return RefreshGrowValues(type);
    const int clicksLeft = detail->NeedUpgradeTime - before.Count;
    buyForCoins(detail->coinCostNum, Line::GrowValueIdList[int(type)], before.Level + 1, [&](Sale) {
        if (const Ref<UIMusicManager2> sounds = UIMusicManager2::instance)
            sounds->PlayEffect(sounds->enchantortrainClick);
        // A double success needs two open clicks, so it can't run past the end of the level: at 9
        // of 10 clicks one is left, and a lucky draw still counts once.
        const bool doubled = Random::current().happens(BigSucessChance) && clicksLeft >= 2;
        Line::instance->UpgradeGrowValue(type, before.Level, doubled ? 2 : 1);
        if (doubled)
            BigSucessEffectObj->play();
        runBar(type, before.Level, before.Count);
        ShowUpgradeEffect();
        OldGrowValueStatusSave();
    });
    RefreshRightButton();
}

void GrowLineMainPanel::runBar(GrowType type, int fromLevel, int fromClicks) {
    // Gives the filled part of a level's bar: 3 of 12 clicks are 0.25. A level without a row
    // counts as empty.
    const auto share = [type](int level, int clicks) {
        const Row<GrowData_DetailConfig> detail = Line::instance->GetGrowData_DetailConfig(type, level);
        return detail ? float(clicks) / float(detail->NeedUpgradeTime) : 0;
    };
    // Reads the present state as the target, so the data must be raised before runBar is called.
    const GrowValuesStatus now = GrowValuesStatus::current(type);
    rowOf(type).animator->SetStart(fromLevel, share(fromLevel, fromClicks));
    rowOf(type).animator->SetTarget(now.Level, share(now.Level, now.Count));
}

void GrowLineMainPanel::OnClickRightButton() {
    if (!canClick() || !bDelayOver)
        return;
    const int price = Line::instance->GetOneKeyUpgradeNeedCoinAll();
    const GrowValuesStatus first = GrowValuesStatus::current(GrowType::Score);
    if (price == 0 && (first.Level > 0 || first.isLock))  // else the first levels cost nothing
        return Tips::show("无可升级属性！");
    buyForCoins(discounted(price), ONE_KEY_ITEM, -1, [this](Sale) { raiseAll(); });
}

void GrowLineMainPanel::raiseAll() {
    int type = 0;
    // The result holds the levels from before the upgrade, one for each type from 0. Comparing
    // them with the present levels queues only the rows that rose.
    for (const int level : Line::instance->DoOneKeyUpgradeGrowValues()) {
        if (level < Line::instance->GetGrowLevel(GrowType(type)))
            waitingRows.push_back({GrowType(type), level});
        ++type;
    }
    SaveLevelData();
    RefreshRightButton();
    ShowUpgradeEffect();
}

// After the one-key upgrade the rows run one after another.
void GrowLineMainPanel::animationStep(float) {
    // One row starts at a time, and only when all bars rest. canClick() stays false until the
    // queue is empty and the last bar has stopped.
    if (waitingRows.empty() || std::ranges::any_of(GrowValueObjList, [](const Ref<GrowValueObj>& row) { return row->animator->isPlaying(); }))
        return;
    const Raised next = waitingRows.front();
    waitingRows.erase(waitingRows.begin());
    // Puts the row back to its old level, unlocked and without clicks, so that the bar has the
    // whole rise to run through.
    rowOf(next.type).show(next.type, {next.fromLevel, false, 0});
    runBar(next.type, next.fromLevel, 0);
}

void GrowLineMainPanel::OnClickBuyForUnlock() {
    if (canClick())
        UIGrowLineBuyRmbStarPanel::Show();
}

// Takes the larger of the two depths, so the shop never opens below its usual one.
void GrowLineMainPanel::OnClickToShop() { ShopUI::Show({}, max(Depth::Shop, Depth::onTop(0))); }

void GrowLineMainPanel::describe(Description<GrowLineMainPanel>& d) {
    FIELDS(d, BigSucessChance, GrowValueObjList, corner);
    CHILDREN(d, HasStarObj, FightPointImgsObj, trainGuideObject, upgradeEffect, BigSucessEffectObj, CongratulateEffectObj, CongratulateLabel,
             OldNumLabel, NewNumLabel, oneKeyPrice, RightButtonObj, FightPointObj);
    MESSAGES(d, OnClickUpGrade, OnClickRightButton, OnClickBuyForUnlock, OnClickToShop, OnClickClose);
}
