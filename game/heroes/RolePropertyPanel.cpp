#include "game/heroes/RolePropertyPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/TouchArea.h"
#include "game/battle_screens/arena/PvpMainPanel.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/RunChoice.h"
#include "game/facade/DataController.h"
#include "game/heroes/HeroBrowser.h"
#include "game/heroes/HeroCompanion.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/HeroOffers.h"
#include "game/heroes/HeroPages.h"
#include "game/heroes/HeroView.h"
#include "game/heroes/RoleDownloadUI.h"
#include "game/heroes/RoleGiftUI.h"
#include "game/heroes/RoleWakeUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/loading/LoadingInGame.h"
#include "game/pets/UIPetMain.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/PriceWords.h"
#include "game/shop/ShopUI.h"
#include "game/shop/gifts/ModelLevelBigGiftInfImpl.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/sounds/UIMusicManager.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/ButtonHint.h"
#include "game/ui/kit/Effect.h"
#include "game/ui/kit/GuideFinger.h"
#include "game/weapons/WeaponPropertyPanel.h"

using enum SELECT_INDEX;
using Level = RoleLevelProperty;
static constexpr int NOTICE_DEPTH = 1000, QUESTION_DEPTH = 2000, PET_DEPTH = 1500;
static constexpr float FEET = -60;            // of the hero: a tip there is clear of his face
static constexpr float VOICE_EVERY = 10;      // seconds
static constexpr float PREPARE_AFTER = 0.5f;  // seconds
static constexpr Vec3 FINGER_ON_UPGRADE{110, -16, 0}, FINGER_ON_START{104, 30, 0};
// Where a drag turns the hero. While a swipe would switch heroes, that is the stand alone.
static constexpr Area WHOLE_FIGURE{{-230, -110}, {230, 520}}, STAND_ONLY{{-230, -110}, {230, 50}};

static UIMusicManager& sounds() { return *UIMusicManager::instance; }
static bool hasModel(HeroId hero) { return RoleModelManager::instance->HasRoleModel(hero); }

int RolePropertyPanel::level() const { return ItemManager::instance->level(mCurSelectRoleId.value); }
bool RolePropertyPanel::onPackPage() const { return indexOf(mCurSelectRoleId).value >= RoleConfig::RoleCount(); }

// --- Opening and closing ---

void RolePropertyPanel::Prepare() {
    UIManager::instance->Prepare(Name);
    RoleModelManager::instance->preloadMenuModel(HeroDeals::currentHero());
    if (Atlases::present())
        Atlases::current().prepare(RoleConfig::getRoleShownConfig(HeroDeals::currentHero()).m_Flag);
}

// Loads the screens and models that the player may open next, one a frame.
Routine RolePropertyPanel::prepareMore() {
    AWAIT(seconds(PREPARE_AFTER));
    UIManager::instance->Prepare(WeaponPropertyPanel::Name);
    AWAIT(nextFrame());
    UIManager::instance->Prepare(UIPetMain::Name);
    for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
        AWAIT(nextFrame());
        RoleModelManager::instance->preloadMenuModel(idOf(HeroIndex(i)));
    }
}

void RolePropertyPanel::Show(SELECT_INDEX index, const std::string& fromName, const CallBack_Void& onCloseEvt, bool canGoStart, bool forceUpgrade) {
    RolePropertyPanel& screen = *open(Depth::onTop(0));
    screen.fromPanelName = fromName;
    screen.onBackEvt = onCloseEvt;
    screen.canGoStart = canGoStart;
    // The guide needs a level to give, or it would hold the player for ever.
    screen.isForceUpgrade = forceUpgrade && index == UPGRADE && RoleConfig::getRoleLevelInfo(screen.mCurSelectRoleId, screen.level() + 1);
    screen.isUpgrade = !screen.isForceUpgrade;
    screen.wakeState = 0;
    screen.SetCurrentSelectIndex(index);
    screen.ShowSnow();
    if (canGoStart)
        screen.run(screen.prepareMore());
    HeroOffers::pushWarriorGift();
}

HeroId RolePropertyPanel::GetRoleID() {
    const bool shown = instance && instance->isUIActive() && hasModel(instance->mCurSelectRoleId);
    return shown ? instance->mCurSelectRoleId : HeroId(GameDataManager::getCurrentRoleId());
}

// It is looked up each time, because a hero also grows on screens and in runs where this one is not shown.
int RolePropertyPanel::wingValue() {
    const Row<Level> record = RoleConfig::getRoleLevelInfo(HeroId(GameDataManager::getCurrentRoleId()));
    return record ? record->skillRate : 0;
}

void RolePropertyPanel::setUp() {
    HeroDeals::grantFirst();
    RoleConfig::hasBoughtRoleGift();  // saves its answer when it is asked for the first time, which refresh() may not do
    GameEventDispatcher::addListener(this, &RolePropertyPanel::OnItemCountChange);
    GameEventDispatcher::addListener(this, &RolePropertyPanel::OnItemUpgrade);
    DataController::saveEnterPage(Name);
}

void RolePropertyPanel::enabled() {
    rlBackEffect->setActive(true);
    mCurSelectRoleId = HeroDeals::currentHero();
    pages->ShowNormal();
    SetCurrentSelectIndex(mCurSelectIndex);
    sounds().PlayRoleEnter(mCurSelectRoleId);
}

void RolePropertyPanel::refresh() {
    offers->refresh();
    browser->InitRolePoint();
    browser->UpdateRoleRoint(indexOf(mCurSelectRoleId).value);
    onPackPage() ? pages->RefreshPack() : RefreshRolePanelData();
}

void RolePropertyPanel::OnClose() {
    if (mustUpgrade())
        return;
    if (canGoStart && (mCurSelectIndex == WAKE || mCurSelectIndex == UPGRADE))
        return SetCurrentSelectIndex(NORMAL);

    const std::string panel = std::exchange(fromPanelName, {});
    const CallBack_Void onBack = std::exchange(onBackEvt, nullptr);
    const bool mapIsUp = ModelLevel_Gamelevel::self && ModelLevel_Gamelevel::self->node().shown();
    leave();
    canGoStart = true;
    if (!panel.empty() && !(panel == SelectModePanel::Name && mapIsUp))
        UIManager::instance->ShowPanel(panel, panel == ModelLevel_Gamelevel::Name ? Depth::Map : Depth::Page);
    onBack();
}

void RolePropertyPanel::leave() {
    isForceUpgrade = false;
    objFinger->hide();
    ClearSnowTag();
    hide();
}

void RolePropertyPanel::DestroyPanel() { view->clear(); }
void RolePropertyPanel::ShowSnow() { ButtonHint::playAll(node()); }
void RolePropertyPanel::ClearSnowTag() { ButtonHint::clearAll(node()); }

// --- Sections and heroes ---

void RolePropertyPanel::SetCurrentSelectIndex(SELECT_INDEX index) {
    const bool raises = index == UPGRADE || index == WAKE;
    const bool needless = (index == ROLE5 && ItemManager::instance->level(ItemID::Role5) > 0) || (raises && !RoleConfig::owns(mCurSelectRoleId));
    mCurSelectIndex = needless ? NORMAL : index;
    sinceVoice = 0;
    if (mCurSelectIndex == None || onPackPage())
        return;
    ShowRoleModel();
    RefreshRolePanelData();
    ChangePoint();
    offerDiscount();
    if (mCurSelectIndex == WAKE && view->controller())
        view->controller()->PlayWakeUp();
}

void RolePropertyPanel::RefreshRolePanelData() {
    using Guide = HeroPages::Guide;
    switch (mCurSelectIndex) {
    case None: return;
    case NORMAL: pages->RefreshRoleProperty(mCurSelectRoleId, canGoStart); break;
    case ROLE5: pages->RefreshRole5Property(mCurSelectRoleId); break;
    case UPGRADE: pages->RefreshUpgradeInfo(mCurSelectRoleId, !isForceUpgrade ? Guide::None : isUpgrade ? Guide::Done : Guide::Free); break;
    case WAKE: pages->RefreshWakeupInfo(mCurSelectRoleId, wakeState == 1); break;
    }
    browser->listens = canGoStart && (mCurSelectIndex == NORMAL || mCurSelectIndex == ROLE5);
    browser->showDots(browser->listens);
    const Area grip = browser->listens ? STAND_ONLY : WHOLE_FIGURE;
    turner->centre = grip.centre();
    turner->size = grip.size();
}

void RolePropertyPanel::ShowRoleModel() {
    if (onPackPage())
        return;
    BtnDownLoadRoleModel->setActive(!hasModel(mCurSelectRoleId));
    view->show(mCurSelectRoleId);
    RefreshActitvityPet();
}

void RolePropertyPanel::RefreshActitvityPet() {
    if (isUIActive())
        petUI->RefreshActitvityPet();
}

void RolePropertyPanel::browse(int by) { select(HeroBrowser::neighbour(mCurSelectRoleId, by)); }

void RolePropertyPanel::select(HeroId hero) {
    mCurSelectRoleId = hero;
    if (onPackPage()) {
        objFinger->hide();
        pages->ShowExtra();
        return browser->UpdateRoleRoint(indexOf(hero).value);
    }
    DataController::instance->chooseHero(hero);
    pages->ShowNormal();
    SetCurrentSelectIndex(NORMAL);
    sounds().PlayRoleEnter(hero);
}

void RolePropertyPanel::ChangePoint() {
    pages->showMaxedRate(mCurSelectRoleId);
    browser->UpdateRoleRoint(indexOf(mCurSelectRoleId).value);
    checkFinger(mustUpgrade() ? NoteStep::Upgrade : NoteStep::StartGame);
}

void RolePropertyPanel::checkFinger(NoteStep step) {
    const bool newcomer = DataController::getValuei(DataController::K_Game_time) < 1 && DataController::getEnterPageTime(Name) <= 1;
    if (step == NoteStep::Back)
        objFinger->pointAt(*btnBack, {}, true);
    else if (step == NoteStep::Upgrade)
        objFinger->pointAt(*btnLevelUp, FINGER_ON_UPGRADE, true);
    else if (newcomer && RoleConfig::owns(mCurSelectRoleId) && browser->listens)
        objFinger->pointAt(*btnStartGame, FINGER_ON_START, false);
    else
        objFinger->hide();
}

void RolePropertyPanel::interfaceStep(float dt) {
    if (mCurSelectIndex != UPGRADE || (sinceVoice += dt) < VOICE_EVERY)
        return;
    sinceVoice = 0;
    sounds().PlayRolePage();
}

void RolePropertyPanel::OnClickShowUpgradePage() {
    sounds().PlayRolePage();
    wakeState = 0;
    SetCurrentSelectIndex(level() == Level::BEFORE_WAKING ? WAKE : UPGRADE);
}

void RolePropertyPanel::OnClickShowSuperWakeUp() {
    sounds().PlayRolePage();
    wakeState = 1;
    SetCurrentSelectIndex(WAKE);
}

void RolePropertyPanel::OnClickWakeIcon() { RoleWakeUI::Show(mCurSelectRoleId); }

void RolePropertyPanel::describeElement(HeroIndex index) {
    const HeroId hero = idOf(index);
    sounds().PlayRoleEnter(hero);
    const char* const way = TarnellSDK::IsQuarleChannel() ? "购买" : "解锁";
    askWithCode([=] { return textOf("{} 元素精华\n\n{}相应人物可获得", RoleConfig::getRoleShownConfig(hero).shortDesc, way); }, false, REQ_ROLE_FLAG);
}

void RolePropertyPanel::askWithCode(const NoticeWords& words, bool twoButtons, int requestCode) {
    NoticeUI& notice = *NoticeUI::open(max(NOTICE_DEPTH, Depth::onTop(0)));
    notice.setWords(words);
    notice.SetModel(twoButtons ? NoticePanelType::DoubleButton : NoticePanelType::SingleButon, requestCode);
    notice.setOnNoticeEvent(this);
}

// --- Deals ---

void RolePropertyPanel::offerDiscount() {
    offers->showDiscounts(mCurSelectRoleId, mCurSelectIndex == NORMAL, mCurSelectIndex == WAKE && wakeState == 1);
}

// The discount is the price of the warrior gift, and counts as that gift.
void RolePropertyPanel::OnClickCheapBuy() {
    const bool unlocks = offers->discountsUnlock();
    if (!unlocks && !offers->discountsWake())
        return;
    MoneyOffer::sell(MoneyOffer::WarriorGift, PayPos::选人界面, [&] {
        CheapBuy::take();
        if (unlocks) {
            HeroDeals::grant(mCurSelectRoleId);
            return afterUnlock();
        }
        DataController::SaveUpgradeItemId(DealReason::QuickEnchant, mCurSelectRoleId.value, 0);
        ItemManager::instance->UpgradeItemTo(mCurSelectRoleId.value, HeroDeals::WOKEN);
        mCurSelectIndex = NORMAL;
    });
}

void RolePropertyPanel::dealUnlockRole(bool force) {
    const bool discounted = !force && offers->discountsUnlock();
    const Sale sale = HeroDeals::unlock(mCurSelectRoleId, force);
    if (sale == Sale::Money && discounted)
        CheapBuy::take();
    if (sold(sale))
        afterUnlock();
}

void RolePropertyPanel::afterUnlock() {
    if (!hasModel(mCurSelectRoleId))
        RoleDownloadUI::Show(mCurSelectRoleId);
}

void RolePropertyPanel::dealUpgradeRole(bool force) {
    if (!mustUpgrade()) {
        HeroDeals::upgrade(mCurSelectRoleId, force);
        return;
    }
    ItemManager::instance->UpgradeItem(mCurSelectRoleId.value, 1);
    checkFinger(NoteStep::Back);
}

void RolePropertyPanel::OneKeyUpgrade() { level() < HeroDeals::WOKEN ? dealOneKeyWakeUp(false) : dealOneKeyUpgrade(false); }
void RolePropertyPanel::dealOneKeyUpgrade(bool force) { HeroDeals::raiseToTop(mCurSelectRoleId, force); }
void RolePropertyPanel::dealOneKeyWakeUp(bool force) {
    const bool discounted = !force && offers->discountsWake(), fromWakePage = mCurSelectIndex == WAKE;
    const Sale sale = HeroDeals::superWake(mCurSelectRoleId, force);
    if (!sold(sale) || sale == Sale::Currency)
        return;
    if (discounted)
        CheapBuy::take();
    if (fromWakePage)
        mCurSelectIndex = NORMAL;
}

void RolePropertyPanel::WakeUpRole() { wakeState == 1 ? OneKeyWakeUp() : UpgradeRole(); }

void RolePropertyPanel::OnClickCallRole() {
    if (HeroDeals::hasAllElements()) {
        ItemManager::instance->AddItem(mCurSelectRoleId.value, 1);
        return ItemManager::instance->UpgradeItem(mCurSelectRoleId.value, 1);
    }
    const auto question = [hero = mCurSelectRoleId] {
        const Row<PayConfigItem> price = HeroDeals::priceOfLevel(hero, 1);
        const std::string cost = price && price->priceInMoney > 0 ? textOf("{:g} 元", price->priceInMoney) : currencyWords(price);
        return textOf("你当前未集齐4元素精华，是否花费{}立即{}?", cost, TarnellSDK::IsQuarleChannel() ? "购买" : "解锁");
    };
    askWithCode(question, true, REQ_CALL_ROLE);
}

void RolePropertyPanel::dealCallRole(bool force) { force || HeroDeals::hasAllElements() ? HeroDeals::grant(mCurSelectRoleId) : OnClickUnlockRole(); }

void RolePropertyPanel::OnConfirm(int requestCode) {
    if (requestCode == REQ_CALL_ROLE)
        dealCallRole(false);
    else if (requestCode == REQ_UNLOCK_ROLEE)
        OnClickUnlockRole();
}

void RolePropertyPanel::OnClickBuyAllRole() {
    if (RoleConfig::hasOwnedAllRole())
        return Tips::show("已经购买全部角色");
    if (MoneyOffer::sell(MoneyOffer::AllHeroes, PayPos::选人界面, Goods::ownAllHeroes) && RoleGiftUI::isOpen())
        RoleGiftUI::instance->OnClose();
}

// --- News of the item store ---

void RolePropertyPanel::OnItemCountChange(ItemCountChangeEvent& event) {
    const ItemManager& items = ItemManager::current();
    if (event.itemId == RoleConfig::getRoleShownConfig(mCurSelectRoleId).petId && !event.isConsume)
        HeroCompanion::equipOwnPet(PetId(event.itemId));
    if (!isUIActive() || onPackPage() || (!items.isA(event.itemId, "role") && !items.isA(event.itemId, "pet")))
        return;
    RefreshActitvityPet();
    offerDiscount();
}

void RolePropertyPanel::OnItemUpgrade(ItemUpgradeEvent& event) {
    isUpgrade = true;
    if (!isUIActive() || event.itemId != mCurSelectRoleId.value)
        return;
    if (const std::string gains = HeroPages::gainsOf(mCurSelectRoleId, level()); !gains.empty())
        UIManager::instance->showAlertTipAt(gains, FEET);
    sounds().PlayRoleUpgrade(mCurSelectRoleId);
    upgradeEffect->play();

    wakeState = 0;
    if (mCurSelectIndex == WAKE)
        mCurSelectIndex = UPGRADE;
    else if (level() == Level::BEFORE_WAKING)
        mCurSelectIndex = WAKE;
    view->show(mCurSelectRoleId);
    if (view->controller() && (level() == HeroDeals::WOKEN || mCurSelectIndex == WAKE))
        view->controller()->PlayWakeUp();
    if (RoleWakeUI::instance)
        RoleWakeUI::instance->RefreshPage(level());
    offerDiscount();
}

// --- Ways to other screens ---

bool RolePropertyPanel::CheckRoleModel() {
    const HeroId hero = mCurSelectRoleId;
    const Ref<RolePropertyPanel> self = this;
    if (RoleConfig::owns(hero) && hasModel(hero))
        return true;
    if (RoleConfig::owns(hero))
        NoticeUI::Show([hero](bool) { RoleDownloadUI::Show(hero); }, {NoticePanelType::DoubleButton, "当前人物还未下载，是否立即下载?"}, "确定", {},
                       QUESTION_DEPTH);
    else if (TarnellSDK::UseValidateUI()) {
        UIManager::instance->showAlertTipAt("当前人物未购买", FEET);
        select(HeroId(ItemID::Role1));
    } else {
        const auto question = [hero] {
            const std::string cost = priceWords(HeroDeals::priceOfLevel(hero, 1));
            return cost.empty() ? "当前人物未购买，现在去购买人物?" : textOf("当前人物未购买，是否花费\n{}购买人物?", cost);
        };
        NoticeUI::Show([self](bool) { self->OnClickUnlockRole(); }, {NoticePanelType::DoubleButton, question}, {}, {}, QUESTION_DEPTH);
    }
    return false;
}

void RolePropertyPanel::OnClickStartGame() {
    if (isOpen() && CheckRoleModel())
        dealRealIntoGame();
}

void RolePropertyPanel::dealRealIntoGame() {
    DataController& data = *DataController::instance;
    data.isGoGame = LoadingInGame::Start_Game;
    leave();
    data.chooseHero(mCurSelectRoleId);  // again, because his level may have risen since
    if (data.CurSelectGameMode == GameMode::Adventure) {
        ModelLevel_Gamelevel::Show(false, true);
        return ModelLevel_Gamelevel::self->RegisterInf(std::make_unique<ModelLevelBigGiftInfImpl>());
    }
    RunChoice{RunChoice::Endless}.begin();
    LoadingInGame::Show(LoadingInGame::Start_Game);
}

void RolePropertyPanel::OnClickEnterPVP() {
    if (!CheckRoleModel())
        return;
    leave();
    PvpMainPanel::Show();
}

// The way back is a callback, since in a run the weapon screen reopens no panel by name.
void RolePropertyPanel::OnClickShowWeaponPage() {
    leave();
    WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, {}, [] { open(Depth::onTop(0)); }, false);
}

void RolePropertyPanel::OnClickShowPetPage() {
    const Ref<RolePropertyPanel> self = this;
    const PetId pet(RoleConfig::getRoleShownConfig(mCurSelectRoleId).petId);
    UIPetMain::Show(EnterPetFrom::Normal, pet, mCurSelectRoleId, PET_DEPTH, true, [self] { self->node().setActive(isOpen()); },
                    {this, &RolePropertyPanel::RefreshActitvityPet});
    node().setActive(!UIPetMain::isOpen());
}

void RolePropertyPanel::OnClickDownLoadModel() {
    if (!TarnellSDK::IsHaveInternet())
        Tips::show("网络异常，模型下载失败！");
    else if (!hasModel(mCurSelectRoleId))
        RoleDownloadUI::Show(mCurSelectRoleId);
}

void RolePropertyPanel::OnClickBuyCoin() {
    ShopUI::Show({}, Depth::Shop, [effect = rlBackEffect] { effect->setActive(true); });
    rlBackEffect->setActive(!ShopUI::isOpen());
}

void RolePropertyPanel::describe(Description<RolePropertyPanel>& d) {
    FIELDS(d, pages, browser, offers, btnBack, rlBackEffect);
    CHILDREN(d, petUI, view, objFinger, upgradeEffect, turner, btnLevelUp, btnStartGame, BtnDownLoadRoleModel);
    MESSAGES(d, OnClickShowPreRole, OnClickShowNextRole, OnClickShowUpgradePage, OnClickShowSuperWakeUp, OnClickWakeIcon, OnClickRoleFlag1,
             OnClickRoleFlag2, OnClickRoleFlag3, OnClickRoleFlag4, OnClickUnlockRole, UpgradeRole, OneKeyUpgrade, OneKeyWakeUp, OnClickCheapBuy,
             OnClickCallRole, OnClickBuyAllRole, OnClickStartGame, OnClickEnterPVP, OnClickShowWeaponPage, OnClickShowPetPage, OnClickDownLoadModel,
             OnClickBuyCoin, OnClickBuyDiamond);
}
