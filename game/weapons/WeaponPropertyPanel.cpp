#include "game/weapons/WeaponPropertyPanel.h"
#include "engine/app/Scenes.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/Purchase.h"
#include "game/dialogs/NoticeUI.h"
#include "game/facade/DataController.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/RoleDownloadUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/prompts/NoteUnlockSkillUI.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/PriceWords.h"
#include "game/shop/ShopUI.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/ObjectMap.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/ButtonHint.h"
#include "game/ui/kit/Effect.h"
#include "game/ui/kit/GuideFinger.h"
#include "game/weapons/EnchantPage.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/WeaponPage.h"
#include "game/weapons/rules/WeaponConfig.h"

using enum WeaponUpgradeStep;
using enum WeaponTopUpEvent::Request;
static constexpr int NOTICE_DEPTH = 1000;
static constexpr int LOG_HERO = 3;  // its kind in the spending log
static constexpr Vec3 FINGER_ON_BUTTON{90, -10, 0};

static bool runIsLoaded() { return Scenes::current().name() == "world/run"; }

// --- Opening and closing ---

Ref<WeaponPropertyPanel> WeaponPropertyPanel::openOn(WeaponId forced, int depth, EnterWeaponFrom from, const std::string& fromName,
                                                     bool isGuidCollect) {
    UIMusicManager::instance->PlayEnterWeaponPage();
    const Ref<WeaponPropertyPanel> screen = open(max(depth, Depth::onTop(0)));
    screen->forceWeaponId = forced;
    screen->from = from;
    screen->fromPanelName = fromName;
    screen->isForceCollect = isGuidCollect;
    screen->enchantPage->HideEnchantPage();
    screen->takeUpWeapon();
    screen->setStep(isGuidCollect && screen->mCurStep != Step_Max ? GuidStep::Collect : GuidStep::Finish);
    screen->CheckNeedNoteUnlockRole();
    return screen;
}

void WeaponPropertyPanel::Show(EnterWeaponFrom from, const std::string& fromName, const CallBack_Void& onCloseEvt, bool isGuidCollect) {
    const Ref<WeaponPropertyPanel> screen = openOn({}, instance ? Depth::Dialog : Depth::Page, from, fromName, isGuidCollect);
    if (onCloseEvt || !runIsLoaded())  // in a run the way back outlives a reopening by the egg draw
        screen->onBackEvt = onCloseEvt;
}

void WeaponPropertyPanel::ShowForce(EnterWeaponFrom from, const std::string& fromName, const CallBack_Void& onCloseEvt, bool isGuidCollect,
                                    WeaponId weapon) {
    if (WeaponConfig::isWeaponMaxLevel(weapon))
        for (WeaponId next = nextOf(weapon); next && (WeaponConfig::isWeaponMaxLevel(next) || WeaponConfig::IsRoleHasWeapon(next));
             next = nextOf(next))
            weapon = next;
    openOn(weapon, Depth::Page, from, fromName, isGuidCollect)->onBackEvt = onCloseEvt;
}

void WeaponPropertyPanel::setUp() {
    GameEventDispatcher::addListener(this, &WeaponPropertyPanel::OnUpgradeListener);
    GameEventDispatcher::addListener(this, &WeaponPropertyPanel::OnTopUp);
}

// Show fills the page itself. This is for coming back from the egg draw, which may have brought a better weapon than the one
// that ShowForce asked for.
void WeaponPropertyPanel::enabled() {
    rlBackEffect->setActive(true);
    if (!mCurWeapInfo)
        return;
    forceWeaponId = {};
    takeUpWeapon();
}

void WeaponPropertyPanel::refresh() {
    if (!mCurWeapInfo)
        return;
    page->showPrices();
    enchantPage->showPrices();
}

void WeaponPropertyPanel::disabled() {
    video.tryAgain();
    CheapBuy_BuyWeapon->withdraw();
    CheapBuy_OneKey->withdraw();
}

void WeaponPropertyPanel::takeUpWeapon() {
    const HeroId owner = WeaponConfig::FindWeaponOwner(forceWeaponId);
    curRoleId = owner ? owner : HeroDeals::currentHero();
    mCurWeapInfo = owner ? forceWeaponId : RoleConfig::getRoleWeaponId(curRoleId);
    checkStep();
    RefreshPage();
    ShowWeapon(mCurWeapInfo, true);
    ShowSnow();
}

void WeaponPropertyPanel::OnClose() {
    const bool forEnchanting = from == EnterWeaponFrom::GameLevelPanel;
    if (enchantPage->isShown() && !forEnchanting) {
        enchantPage->HideEnchantPage();
        return RefreshPage();
    }
    if (isForceCollect && mFinger->isShown())
        return;
    if (const Ref<ModelLevel_Gamelevel> map = ModelLevel_Gamelevel::self; map && (forEnchanting || map->isFromLevelToWeaponUI) && !runIsLoaded())
        map->SetSelfValid(true);
    leave();
}

void WeaponPropertyPanel::leave() {
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->isFromLevelToWeaponUI = false;
    mFinger->hide();
    enchantPage->HideEnchantPage();
    ClearSnowTag();
    hide();
    mCurWeapInfo = {};
    from = EnterWeaponFrom::Normal;
    const std::string panel = std::exchange(fromPanelName, {});
    const CallBack_Void onBack = std::exchange(onBackEvt, nullptr);
    if (!panel.empty() && !runIsLoaded())
        UIManager::instance->ShowPanel(panel, panel == ModelLevel_Gamelevel::Name ? Depth::Map : Depth::Page);
    onBack();
}

void WeaponPropertyPanel::DestoryModel() {
    page->destroyModels();
    enchantPage->destroyModels();
}

// --- The page ---

void WeaponPropertyPanel::checkStep() {
    mCurStep = WeaponUpgradeController::CheckStep(mCurWeapInfo);
    mSencondStep = Step_None;
}

void WeaponPropertyPanel::SetStep(WeaponUpgradeStep step) {
    mCurStep = step;
    RefreshPage();
}

void WeaponPropertyPanel::RefreshPage() {
    if (!WeaponConfig::getWeaponVO(mCurWeapInfo))
        return;
    const bool canEnchant = mCurStep != Step_None && mCurStep != Step_PreView_NextWeapon;
    const bool sentToEnchant = from == EnterWeaponFrom::GameLevelPanel && !(isForceCollect && mCurStep == Step_Upgrade_DisplayModel);
    const bool enchanting = canEnchant && (sentToEnchant || enchantPage->isShown()) && EnchantPage::exists(mCurWeapInfo);
    page->show({curRoleId, mCurWeapInfo, mCurStep, mSencondStep, enchanting});
    if (enchanting)
        enchantPage->show(mCurWeapInfo);
    else
        enchantPage->HideEnchantPage();
    offerDiscounts();
    CheckIosHandle();
}

void WeaponPropertyPanel::ShowWeapon(WeaponId weapon, bool show) { page->ShowWeapon(weapon, show); }
void WeaponPropertyPanel::SetPositionVisiable(WeaponPanelPosion position, bool visible, bool force) {
    if (std::size_t(position) < objMaps.size())
        ObjectMap(*objMaps[std::size_t(position)]).setVisible(visible, force);
}
void WeaponPropertyPanel::OnClickShowEnchantPage() {
    if (!node().shown() || !EnchantPage::exists(mCurWeapInfo))
        return;
    enchantPage->show(mCurWeapInfo);
    RefreshPage();
    enchantPage->adviseDownload();
}

void WeaponPropertyPanel::OnClickShowNextWeapon() {
    if (mCurStep == Step_None || !nextOf(mCurWeapInfo))
        return;
    mSencondStep = WeaponUpgradeController::CheckStep(nextOf(mCurWeapInfo));
    SetStep(Step_PreView_NextWeapon);
}

void WeaponPropertyPanel::OnClickShowPreWeapon() {
    checkStep();
    RefreshPage();
}

void WeaponPropertyPanel::offerDiscounts() {
    CheapBuy_BuyWeapon->offerAt(CheapPos::WeaponUnlock, mCurStep == Step_None);
    CheapBuy_OneKey->offerAt(CheapPos::WeaponOneKey, mCurStep == Step_Upgrade_DisplayModel && WeaponConfig::getWeaponIndexForRole(mCurWeapInfo) < 1);
}

// A video comes before the very first weapon of the game.
void WeaponPropertyPanel::CheckIosHandle() {
    const bool first = mCurWeapInfo.value == ItemID::WeaponStart && !WeaponConfig::IsRoleHasWeapon(mCurWeapInfo);
    objBtnUpgrade->setActive(!video.show(first, *objAndroidVideoBtn, *objIosVideoBtn));
}

void WeaponPropertyPanel::setStep(GuidStep step) {
    isForceCollect = step == GuidStep::Collect;
    if (step == GuidStep::Collect)
        mFinger->pointAt(*btnUpgrade, FINGER_ON_BUTTON, true);
    else if (step == GuidStep::Back)
        mFinger->pointAt(*btnBack, {}, true);
    else
        mFinger->hide();
}

void WeaponPropertyPanel::ShowSnow() { ButtonHint::playAll(node()); }
void WeaponPropertyPanel::ClearSnowTag() { ButtonHint::clearAll(node()); }

// --- Deals ---

void WeaponPropertyPanel::OnClickUpgrade() {
    switch (mCurStep) {
    case Step_None: return dealUnLock(false);
    case Step_Upgrade_DisplayModel:
    case Step_Upgrade_No_DisplayModel: return dealUpgrade(false);
    case Step_Evolu: return dealEvolution(false);
    case Step_PreView_NextWeapon: return dealOneKeyUpgrade(false);
    default: return;
    }
}

// Only these two keys name the discount's price, so only they may charge it.
void WeaponPropertyPanel::OnClickCheapUnlock() {
    dealPay(UNLOCK, false, {.unlock = true, .discount = true}, WeaponIntent::unlock(mCurWeapInfo, PayPos::武器界面));
}
void WeaponPropertyPanel::OnClickCheapOneKey() {
    dealPay(ONE_KEY, false, {.oneKey = true, .discount = true}, WeaponIntent::oneKey(mCurWeapInfo, PayPos::武器界面));
}

void WeaponPropertyPanel::dealUnLock(bool force) { dealPay(UNLOCK, force, {.unlock = true}, WeaponIntent::unlock(mCurWeapInfo, PayPos::武器界面)); }
void WeaponPropertyPanel::dealUpgrade(bool force) { dealPay(UPGRADE, force, {}, WeaponIntent::click(mCurWeapInfo, PayPos::武器界面)); }
void WeaponPropertyPanel::dealEvolution(bool force) {
    dealPay(EVOLVE, force, {.evolution = true}, WeaponIntent::unlock(nextOf(mCurWeapInfo), PayPos::武器界面));
}
void WeaponPropertyPanel::dealOneKeyUpgrade(bool force) {
    dealPay(ONE_KEY, force, {.oneKey = true}, WeaponIntent::oneKey(mCurWeapInfo, PayPos::武器界面));
}

static std::string sourceText(EnterWeaponFrom from) { return from == EnterWeaponFrom::Normal ? "" : textOf("{}", int(from)); }

bool WeaponPropertyPanel::dealPay(int requestCode, bool force, WeaponDeal deal, PayLogInfo intent) {
    intent.extra = sourceText(from);
    PayIntent::save(intent);
    const bool done = WeaponUpgradeController::dealPay(requestCode, force, deal, mCurWeapInfo);
    if (isForceCollect)  // nothing was bought, and the guide must not hold a player who can't pay
        setStep(GuidStep::Finish);
    return done;
}

void WeaponPropertyPanel::OnTopUp(WeaponTopUpEvent& event) {
    switch (event.requestCode) {
    case UNLOCK: return dealUnLock(true);
    case UPGRADE: return dealUpgrade(true);
    case ONE_KEY: return dealOneKeyUpgrade(true);
    case EVOLVE: return dealEvolution(true);
    }
}

// DataController keeps the run's values up to date. A hidden screen, as under the egg draw, catches up when it is shown.
void WeaponPropertyPanel::OnUpgradeListener(WeaponUpgradeEvent& event) {
    if (!node().shown())
        return;
    if (const WeaponId changed(event.weaponId); WeaponConfig::isWeaponOwnerTo(changed, curRoleId))
        mCurWeapInfo = RoleConfig::getRoleWeaponId(curRoleId);
    if (forceWeaponId)
        forceWeaponId = mCurWeapInfo;
    UIMusicManager::instance->PlayWeapon(event.weaponId);
    upgradeEffect->play();
    if (isForceCollect)
        setStep(GuidStep::Back);
    checkStep();
    RefreshPage();
    page->celebrate();
    if (!RoleModelManager::instance->HasRoleModel(curRoleId) && !RoleDownloadUI::isOpen())
        RoleDownloadUI::Show(curRoleId);
}

void WeaponPropertyPanel::CheckNeedNoteUnlockRole() {
    const Item& hero = ItemManager::instance->GetItem(curRoleId.value);
    if ((hero.Count() > 0 && hero.Level() > 0) || !RoleConfig::IsRoleHasWeapon(curRoleId))
        return;
    NoticeUI& notice = *NoticeUI::open(max(NOTICE_DEPTH, Depth::onTop(0)));
    notice.setWords([hero = curRoleId] {  // confirming buys him at once
        return "当前人物未解锁，现在去解锁人物么?\n" + priceWords(HeroDeals::priceOfLevel(hero, 1));
    });
    notice.SetModel(NoticePanelType::DoubleButton, REQ_UNLOCK_ROLE);
    notice.setOnNoticeEvent(this);
}

void WeaponPropertyPanel::OnConfirm(int requestCode) {
    if (requestCode == REQ_UNLOCK_ROLE)
        dealUnlockRole(false);
}

void WeaponPropertyPanel::dealUnlockRole(bool force) {
    const HeroId hero = curRoleId;
    const PurchasePolicy policy{.moneyPaid = force, .free = false, .tips = true, .topUp = PurchasePolicy::fixedTopUp<10'000, 70>};
    buy(HeroDeals::priceOfLevel(hero, 1), policy, {PayReason::Buy, hero.value, 1, LOG_HERO, PayPos::武器界面, sourceText(from)}, [hero](Sale) {
        ItemManager::instance->AddItem(hero.value, 1);
        ItemManager::instance->UpgradeItem(hero.value, RoleConfig::getRoleShownConfig(hero).minLevel);
    });
}

// --- Ways to other screens ---

void WeaponPropertyPanel::OnClickAddCoin() {
    ShopUI::Show({}, Depth::Shop, {this, &WeaponPropertyPanel::OnBackFromShop});
    rlBackEffect->setActive(!ShopUI::isOpen());
}

void WeaponPropertyPanel::OnBackFromShop() { rlBackEffect->setActive(true); }

void WeaponPropertyPanel::showSkillOf(int weaponIndex) {
    NoteUnlockSkillUI::Show(RoleConfig::getRoleWeaponIdByIndex(curRoleId, weaponIndex), {this, &WeaponPropertyPanel::OnBackFromShop}, false);
    run(hideEffectBehindPrompt());
}

// The prompt calls back only when it is declined. After a purchase it closes by itself.
Routine WeaponPropertyPanel::hideEffectBehindPrompt() {
    rlBackEffect->setActive(false);
    AWAIT(until([] { return !NoteUnlockSkillUI::isOpen(); }));
    OnBackFromShop();
}

void WeaponPropertyPanel::OnClickOpenEgg() {
    const Ref<WeaponPropertyPanel> self = this;
    OpenEggUI::Show({.from = OpenEggFrom::Weapon_Page, .requireItemId = curRoleId.value, .fragmentId = RoleConfig::getRoleWeaponIndex(curRoleId)}, -1,
                    [self] {
                        if (self && isOpen())
                            self->node().setActive(true);
                    });
    node().setActive(!OpenEggUI::isOpen());
}

void WeaponPropertyPanel::OnClickDownLoadModel() {
    if (!RoleModelManager::instance->HasRoleModel(curRoleId))
        RoleDownloadUI::Show(curRoleId);
}

void WeaponPropertyPanel::OnClickPlayAndroidVideoBtn() {
    const bool started = OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::武器界面), ItemID::None, 0, [self = Ref(this)](bool watched) {
        if (watched && self)
            self->afterVideo();
    });
    if (!video.began(started))
        CheckIosHandle();
}

void WeaponPropertyPanel::OnClickPlayVideoBtn() {
    if (!video.began(IosFreeVideoManager::PlayVideo(int(IosVideoType::武器界面), ItemID::None, 0, {this, &WeaponPropertyPanel::afterVideo})))
        CheckIosHandle();
}

void WeaponPropertyPanel::afterVideo() {
    if (!node().shown())
        return;
    OnClickUpgrade();
    CheckIosHandle();
}

void WeaponPropertyPanel::describe(Description<WeaponPropertyPanel>& d) {
    FIELDS(d, objMaps, btnBack, page, enchantPage, rlBackEffect);
    CHILDREN(d, mFinger, upgradeEffect, btnUpgrade, objBtnUpgrade, objAndroidVideoBtn, objIosVideoBtn, CheapBuy_BuyWeapon, CheapBuy_OneKey);
    MESSAGES(d, OnClickUpgrade, OnClickOneKeyUpgrade, OnClickCheapUnlock, OnClickCheapOneKey, OnClickShowNextWeapon, OnClickShowPreWeapon,
             OnClickShowEnchantPage, OnClickAddCoin, OnClickAddDiamond, OnClickSkill1, OnClickSkill2, OnClickOpenEgg, OnClickDownLoadModel,
             OnClickPlayAndroidVideoBtn, OnClickPlayVideoBtn);
}
