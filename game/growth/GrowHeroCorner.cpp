/*
 * Shows the current hero with a button that, depending on his level, opens the wake view or buys
 * his top level. The flag waking decides how the hero is turned, whether the button shows and
 * whether the training rows are visible, so it changes only in showWakeView, which then brings
 * these into line. Both purchases go through buy(), and their grants raise the hero's level before
 * they refresh what depends on it.
 */
#include "game/growth/GrowHeroCorner.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"
#include "game/growth/GrowLineMainPanel.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/HeroView.h"
#include "game/heroes/RoleWakeTexts.h"
#include "game/heroes/RoleWakeUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/PriceTag.h"
#include "game/shop/PriceWords.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/ObjectMap.h"

using Level = RoleLevelProperty;
static constexpr int LOG_TOP_LEVEL = 10, LOG_SUPER_WAKE = 20;  // kinds in the spending log
static constexpr HeroId KNIGHT{100};
static constexpr float KNIGHTS_TURN = 155 + 180;  // degrees: the other heroes stand half sideways, he faces the player
// After a top-up the player taps again.
static constexpr PurchasePolicy TOP_LEVEL{.tips = true, .afterTopUp = PurchasePolicy::NoMoreTry, .topUp = PurchasePolicy::fixedTopUp<10'000, 70>};
static constexpr PurchasePolicy SUPER_WAKE{.tips = true, .afterTopUp = PurchasePolicy::NoMoreTry};

static GrowLineMainPanel& screen() { return *GrowLineMainPanel::instance; }

int GrowHeroCorner::level() const { return ItemManager::instance->level(mCurSelectRoleId.value); }

void GrowHeroCorner::ShowRoleModel() {
    mCurSelectRoleId = HeroDeals::currentHero();
    spRoleLogo->setPicture(RoleConfig::getRoleShownConfig(mCurSelectRoleId).logoNameAtDisable);
    // The panel calls this on many item changes. Comparing the heroes keeps the model from being
    // loaded and the entry sound from being played again each time; for the same hero only the
    // wings are brought up to date.
    if (view->hero() != mCurSelectRoleId) {
        view->show(mCurSelectRoleId);
        UIMusicManager::instance->PlayRoleEnter(mCurSelectRoleId);
    } else if (view->controller())
        view->controller()->showWing(level() > Level::BEFORE_WAKING);
    turnHero();
}

void GrowHeroCorner::turnHero() {
    // The extra turn applies only outside the wake view and once the view has a controller.
    // Otherwise the angle is 0, so this must run again whenever waking or the model changes.
    view->node().setLocalDegrees({0, mCurSelectRoleId == KNIGHT && !waking && view->controller() ? KNIGHTS_TURN : 0, 0});
}

void GrowHeroCorner::RefreshLeftButton() {
    LeftButtonObj->setActive(!waking && level() < Level::HIGHEST);
    if (level() < HeroDeals::WOKEN)
        return LeftBtnLabel->setText("超级觉醒");
    const Row<PayConfigItem> price = HeroDeals::priceOfTopLevel(mCurSelectRoleId);
    const std::string cost = priceWords(price);
    // Without any price text the SDK's setting decides whether the label speaks of buying. With
    // one, it does so only if the price has no words in game currency.
    const bool spellsBuy = cost.empty() ? TarnellSDK::UseValidateUI() : currencyWords(price).empty();
    LeftBtnLabel->setText(cost + (spellsBuy ? "购买一键满级" : "一键满级"));
}

void GrowHeroCorner::enableButton(bool enabled) { LeftButtonObj->component<Button>()->setEnabled(enabled); }

void GrowHeroCorner::OnClickLeftButton() {
    // Besides running bars, the delay after the screen opens holds this button back, as it does
    // the one-key button.
    if (!screen().canClick() || !screen().isDelayOver())
        return;
    if (level() >= HeroDeals::WOKEN)
        return dealOneKeyUpgrade();
    UIMusicManager::instance->PlayRolePage();
    ShowSuperWakeUp();
}

void GrowHeroCorner::dealOneKeyUpgrade() {
    // Tested again because this method is public and can be reached without the button, which is
    // hidden at the top level.
    if (level() >= Level::HIGHEST)
        return;
    const PayLogInfo intent{PayReason::Upgrade_Role, mCurSelectRoleId.value, Level::BEFORE_WAKING, LOG_TOP_LEVEL, GrowLineMainPanel::PAGE};
    buy(HeroDeals::priceOfTopLevel(mCurSelectRoleId), TOP_LEVEL, intent, [this](Sale) {
        ItemManager::instance->UpgradeItemTo(mCurSelectRoleId.value, Level::HIGHEST);
        screen().RefreshRightButton();
        screen().RefreshFightPoint();
        screen().ShowUpgradeEffect();
    });
}

// --- The wake view ---

void GrowHeroCorner::showWakeView(bool shown) {
    // Set first: turnHero, RefreshLeftButton and, by way of showTraining, the panel's
    // RefreshRightButton all read it.
    waking = shown;
    turnHero();
    ObjectMap(*RoleShowObject).setVisible(shown);
    ObjectMap(*wakeContent).setVisible(shown);
    // The same tweens serve both ways: forward on entering the wake view, backward on leaving it.
    for (Component* part : roleModelContainer->parts())
        if (part->is(typeOf<Tween>))
            shown ? static_cast<Tween*>(part)->play() : static_cast<Tween*>(part)->playBack();
    RefreshLeftButton();
    screen().showTraining(!shown);
}

void GrowHeroCorner::ShowSuperWakeUp() {
    showWakeView(true);
    if (view->controller())
        view->controller()->PlayWakeUp();
    wakeTexts->show(mCurSelectRoleId);
    wakeLabel->setText(DataController::isYunYingShang() ? "购买超级觉醒" : "超级觉醒");
    showPrices();
}
void GrowHeroCorner::showPrices() {
    RefreshLeftButton();
    const Row<PayConfigItem> price = HeroDeals::priceOfSuperWake(mCurSelectRoleId);
    // The tag is for prices in game currency outside iOS. In other cases it gets null, and the
    // note below has to name the price.
    wakePrice->show(DataController::IsIos() || currencyWords(price).empty() ? nullptr : price);
    showMoneyNote(*labSuperWakeupPayAnnotate, price ? price->priceInMoney : 0);
    // Must follow showMoneyNote, whose text and visibility it replaces on iOS.
    if (DataController::IsIos()) {
        labSuperWakeupPayAnnotate->setText(priceWords(price) + "超级觉醒");
        labSuperWakeupPayAnnotate->node().setActive(true);
    }
}

void GrowHeroCorner::HideSuperWakeUp() {
    showWakeView(false);
    // Fetches the hero again, since his level may have changed while the wake view was open and
    // the wings depend on it.
    ShowRoleModel();
    screen().RefreshFightPoint();
}

void GrowHeroCorner::OneKeyWakeUp() {
    if (level() >= HeroDeals::WOKEN)
        return;
    const PayLogInfo intent{PayReason::Upgrade_Role, mCurSelectRoleId.value, HeroDeals::WOKEN, LOG_SUPER_WAKE, GrowLineMainPanel::PAGE};
    const Row<PayConfigItem> row = HeroDeals::priceOfSuperWake(mCurSelectRoleId);
    if (!row)
        return;
    // A copy, so that clearing the price in money below leaves the row itself as it was.
    PayConfigItem price = *row;
    if (!currencyWords(row).empty())  // here a player who is short is topped up, and never charged the price in money
        price.priceInMoney = 0;
    buy(&price, SUPER_WAKE, intent, [this](Sale) {
        if (view->controller())
            view->controller()->PlayWakeUp();
        if (RoleWakeUI::instance)
            RoleWakeUI::instance->RefreshPage(HeroDeals::WOKEN);
        // The level has to rise before the wake view closes, because closing picks the button's
        // label, the wings and the fight points by the level.
        ItemManager::instance->UpgradeItemTo(mCurSelectRoleId.value, HeroDeals::WOKEN);
        HideSuperWakeUp();
        screen().ShowUpgradeEffect();
    });
}

void GrowHeroCorner::describe(Description<GrowHeroCorner>& d) {
    CHILDREN(d, view, wakeTexts, spRoleLogo, roleModelContainer, RoleShowObject, wakeContent, LeftButtonObj, LeftBtnLabel, wakeLabel,
             labSuperWakeupPayAnnotate, wakePrice);
    MESSAGES(d, OnClickLeftButton, OneKeyWakeUp);
}
