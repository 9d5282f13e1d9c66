#include "game/prompts/NoteUpgradeUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/core/RunChoice.h"
#include "game/facade/GameConst.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/prompts/NoteBuyWeaponUI.h"
#include "game/prompts/NoteUnlockSkillUI.h"
#include "game/prompts/ReviveGuide.h"
#include "game/prompts/ReviveOffer.h"
#include "game/prompts/UpgradeCard.h"
#include "game/prompts/UpgradeStage.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/Revival.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/Improvement.h"
#include "game/shop/NoticeBuyPropUI.h"
#include "game/shop/PriceTag.h"
#include "game/shop/UpgradeDetour.h"
#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "game/shop/gifts/PackagePushManage.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/UIManager.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"

using Data = GameDataManager;
using enum WeaponUpgradeStep;
static constexpr int DEPTH = 500;
static constexpr int LEAST_SHARE = 30, ABOVE_SHARE = 85;  // percent
static const PayConfigItem BUS_PRICE{.priceInDiamond = 70, .priceInLess = 70};
static constexpr int REQUEST = 300;                               // code of its weapon deals, which aren't repeated after a top-up
static constexpr float PACK_AFTER = 0.1f, GIFT_BOX_AFTER = 0.2f;  // seconds after a fall
static constexpr float PREPARE_AFTER = 0.5f;                      // seconds until it reads the hero screen ahead
static constexpr const char* IN_THE_WAY[] = {GamePauseUI::Name, NoticeBuyPropUI::Name, NoteUnlockSkillUI::Name};  // of a revival

static void playSkillOf(int weaponId) {
    if (const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(WeaponId(weaponId)))
        UIMusicManager::instance->PlaySkill(weapon->skillId);
}

// --- Opening ---

void NoteUpgradeUI::Show(NoteUIType type, int itemId, bool canBack, const CallBack_Void& callback, ShowReason reason, const std::string& param) {
    if (reason == ShowReason::Resurrect && NoteBuyWeaponUI::instance)
        NoteBuyWeaponUI::instance->Back();
    if (instace && instace->node().shown() && instace->page.curNoteType != NoteUIType::SchoolBus)
        return;
    if (reason == ShowReason::Resurrect && param != UIBigGifts::Name && UIBigGifts::push(BigGiftsShowPostion::GameOver))
        UIBigGifts::instance->SaveResurrectParams(type, itemId, canBack, callback, reason);
    else if (const Ref<NoteUpgradeUI> prompt = open(DEPTH))
        prompt->ShowPage({type, itemId, canBack, callback, reason}, param);
}

void NoteUpgradeUI::setUp() {
    GameEventDispatcher::addListener(this, &NoteUpgradeUI::OnItemAddEvent);
    GameEventDispatcher::addListener(this, &NoteUpgradeUI::OnUpgradeEvent);
    GameEventDispatcher::addListener(this, &NoteUpgradeUI::OnPetModelLoadedEvent);
    GameEventDispatcher::addListener(this, &NoteUpgradeUI::OnPetEquipeEvent);
}
void NoteUpgradeUI::removed() { logDetail("销毁了NoteUpgradeUI"); }

void NoteUpgradeUI::ShowPage(const ResurrectParams& wanted, const std::string& param) {
    request = wanted;
    leftButtonMsg = param;
    curRandomNum = Random::current().range(LEAST_SHARE, ABOVE_SHARE);
    page.choose(request.type, request.itemId, request.reason);
    btnClose->setActive(request.canBack);
    offer->withdraw();
    if (request.type == NoteUIType::Skill)
        playSkillOf(request.itemId);
    if (request.reason == ShowReason::GamePause || (request.reason == ShowReason::Show_Skill && Data::status() != GameStatus::Menu))
        NimUIInterface::instance->setGameRunPause(true, this);  // until it is closed
    if (request.reason == ShowReason::Resurrect) {
        for (const char* panel : IN_THE_WAY)
            if (UIManager::instance->IsShown(panel))
                UIManager::instance->HidePanel(panel, true);
        offer->ShowAsResurrect({this, &NoteUpgradeUI::ClosePage});
        after(PACK_AFTER, &NoteUpgradeUI::pushPack);
        after(GIFT_BOX_AFTER, &NoteUpgradeUI::pushGiftBox);
    }
    RefreshPage();
    if (page.curNoteType == NoteUIType::Role)
        after(PREPARE_AFTER, &NoteUpgradeUI::prepareHeroes);
}

void NoteUpgradeUI::prepareHeroes() { RolePropertyPanel::Prepare(); }
void NoteUpgradeUI::pushPack() { PackagePushManage::Show(TypePos::关卡死亡复活界面); }
void NoteUpgradeUI::pushGiftBox() { DoubleGiftBoxManager::Instance().TryShow(GiftPushPageId::复活界面); }

// --- What it shows ---

void NoteUpgradeUI::RefreshPage() {
    if (request.reason == ShowReason::Show_Skill)
        return RefreshSkillPage();
    UpgradePage::Look look = page.look();
    const auto say = [&](const std::string& title, const std::string& goOn) {
        labTitle->setText(title);
        look.left = goOn;
    };
    switch (request.reason) {
    case ShowReason::Resurrect: say("复 活", "继续游戏"); break;
    case ShowReason::GamePause: say("暂 停", "继续游戏"); break;
    case ShowReason::Game_Level: say("挑 战", "强行挑战"); break;
    case ShowReason::ReStart_Level: say("提 示", leftButtonMsg.empty() ? "开 始" : leftButtonMsg); break;
    default: say(page.mNotice.strTitle, "返 回");
    }
    const NoticeItem::Lines lines = page.mNotice.lines(curRandomNum);
    labMsg->setText(lines.second.empty() ? lines.first : lines.first + "\n" + lines.second);
    showFigure();
    showSuggestion(look);
    leftPrice->hide();
    offer->showWays();
}

void NoteUpgradeUI::showFigure() {
    switch (page.curNoteType) {
    case NoteUIType::Role: return stage->ShowRole(HeroId(page.curNoteId));
    case NoteUIType::Weapon:
    case NoteUIType::Skill: return stage->ShowWeapon(WeaponId(page.curNoteId));
    case NoteUIType::SchoolBus: return stage->ShowSchoolBus();
    case NoteUIType::NewYearActivity: return stage->ShowNianShow(HeroId(page.curNoteId));
    default: return stage->ShowPet(PetId(page.curNoteId));
    }
}

static Improvement armourOfBus(bool fitted) {
    Improvement armour;
    armour.itemId = ItemID::Car;
    armour.step = fitted ? Improvement::None : Improvement::Raise;
    armour.price = &BUS_PRICE;
    armour.gains = {{"heart", "校车生命", textOf("{:g}", fitted ? GameConst::Car_Max_Blood : GameConst::Car_Min_Blood),
                     fitted ? "" : textOf("+{:g}", GameConst::Car_Max_Blood - GameConst::Car_Min_Blood)}};
    return armour;
}

void NoteUpgradeUI::showSuggestion(UpgradePage::Look look) {
    const bool bus = page.curNoteType == NoteUIType::SchoolBus;
    if (TarnellSDK::IsPimlet())
        look.right = "";
    card->show(bus ? armourOfBus(page.mNotice.type() == NoticeType::SchoolBus_Max) : Improvement::of(page.curNoteId));
    showButtons(look);
    if (guide->atFirstStep())
        rightPrice->show(ItemID::Coin, 0);
    else
        rightPrice->show(bus ? &BUS_PRICE : nullptr);
}

void NoteUpgradeUI::RefreshSkillPage() {
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(WeaponId(page.curNoteId));
    const Row<SkillProperty> skill = weapon ? SkillConfig::current().getSkill(weapon->skillId) : nullptr;
    labTitle->setText(skill ? skill->skillName : "");
    labMsg->setText(skill ? LevelResult::withPromise(skill->longDesc, page.curNoteId, true) : "");
    stage->ShowSkill(skill ? skill->skillId : -1);
    showButtons(page.skillLook());
    refresh();
}
void NoteUpgradeUI::refresh() {
    if (request.reason != ShowReason::Show_Skill)
        return;
    const WeaponUpgradeStep step = page.skillStep();
    const Row<WeaponProperty> first = WeaponConfig::getWeaponVO(oneKeyWeapon());
    const Improvement next = Improvement::of(page.curNoteId);
    card->show(next);
    leftPrice->show(first ? PayManager::getConfig(first->oneKeyUpgradeConfigId) : nullptr);
    rightPrice->show(step == Step_Max || step == Step_PreView_NextWeapon ? nullptr : next.price);
}

void NoteUpgradeUI::showButtons(const UpgradePage::Look& look) {
    const bool revives = request.reason == ShowReason::Resurrect;  // what most players want then is gold
    button1->setPicture(revives ? "btn_yellow" : "btn_green");
    button2->setPicture(revives ? "btn_blue" : "btn_yellow");
    const bool both = !look.left.empty() && !look.right.empty();
    const Vec3 middle = mix(leftButtonPos, rightButtonPos, 0.5f);
    left->setActive(!look.left.empty());
    left->setLocalPosition(both ? leftButtonPos : middle);
    button1->node().setActive(true);
    button1->setText(look.left);
    right->setActive(!look.right.empty());
    right->setLocalPosition(both ? rightButtonPos : middle);
    button2->setText(look.right);
    labRate->setText(textOf(look.share, curRandomNum));
    rlUpgradeNums->setActive(look.counter > 0);
    labUpgradeNums->setText(textOf("{}", look.counter));
}

void NoteUpgradeUI::celebrate(bool greatly) {
    RefreshPage();
    stage->celebrate(greatly);
    if (!greatly)
        return;
    card->flash();
    if (request.reason == ShowReason::Show_Skill)
        playSkillOf(page.curNoteId);
    else
        UIMusicManager::instance->PlayNoteWeaponUpgrade();
}

void NoteUpgradeUI::OnItemAddEvent(ItemCountChangeEvent& event) {
    if (page.itemAdded(event.itemId))
        RefreshPage();
}
void NoteUpgradeUI::OnUpgradeEvent(ItemUpgradeEvent& event) {
    if (page.itemUpgraded(event.itemId))
        RefreshPage();
}
void NoteUpgradeUI::OnPetModelLoadedEvent(PetModelDownloadEvent& event) {
    if (event.petId == page.curNoteId)
        RefreshPage();
}
void NoteUpgradeUI::OnPetEquipeEvent(PetEquipeStatusChangeEvent& event) {
    if (page.curNoteType != NoteUIType::Pet || !node().shown())
        return;
    page.petEquipped(event.curEquipId);
    RefreshPage();
}

// --- The left button ---

void NoteUpgradeUI::OnLeft() {
    if (instace != this)  // a second finger, in the frame in which it closed
        return;
    switch (request.reason) {
    case ShowReason::Resurrect: return OnResurrect();
    case ShowReason::GamePause: return dealContineuGame();
    case ShowReason::Show_Skill: return OnLeftUpgrade();
    default: return dealStartGame();
    }
}
void NoteUpgradeUI::OnResurrect() { request.callback ? request.callback() : offer->dealResurrect(); }
void NoteUpgradeUI::dealContineuGame() {
    request.callback();
    leave();
}
void NoteUpgradeUI::dealStartGame() {
    ClosePage();  // before the callback, which may open the prompt again
    request.callback();
}

// --- The right button ---

void NoteUpgradeUI::OnRight() {
    if (offer->waitsForVideo())
        return;
    if (request.reason == ShowReason::Show_Skill)
        return OnRightUpgrade();
    LogSender::SendPageLog(false, "死亡复活界面", "死亡升级");
    switch (page.curNoteType) {
    case NoteUIType::SchoolBus: return dealUpgradeSchoolBus();
    case NoteUIType::Role:
    case NoteUIType::NewYearActivity: return dealUpgradeRole();
    case NoteUIType::Weapon:
    case NoteUIType::Skill: return dealUpgradeWeapon();
    default: return dealUpgradePet();
    }
}
void NoteUpgradeUI::dealUpgradeRole() { UpgradeDetour::toHero(Name, {this, &NoteUpgradeUI::onBackEvt}, guide->running()); }
void NoteUpgradeUI::dealUpgradeWeapon() { UpgradeDetour::toWeapon(Name, {this, &NoteUpgradeUI::onBackEvt}); }
void NoteUpgradeUI::dealUpgradePet() { UpgradeDetour::toPet(PetId(page.curNoteId), Name, {this, &NoteUpgradeUI::onBackEvt}); }
void NoteUpgradeUI::onBackEvt() {
    guide->RefreshResurrectGuid();
    open(DEPTH);
    RefreshPage();
}

void NoteUpgradeUI::dealUpgradeSchoolBus() {
    if (page.mNotice.type() == NoticeType::SchoolBus_Max)
        return;
    const PayLogInfo intent{PayReason::Buy, ItemID::Car, Data::getCurrentRoleId(), -1, PayPos::升级界面};
    buy(&BUS_PRICE, {}, intent, [this](Sale) {
        Tips::show("校车升级成功！");
        ItemManager::instance->AddItem(ItemID::Car, 1);
        ItemManager::instance->UpgradeItem(ItemID::Car, 1);
        page.choose(NoteUIType::SchoolBus, -1, request.reason);
        celebrate(true);
    });
}

// --- The buttons of a skill's page ---

// The one-key upgrade raises a weapon to its highest level and grants the next one. So the way to a missing weapon is to
// upgrade the one before it.
WeaponId NoteUpgradeUI::oneKeyWeapon() const {
    const WeaponId weapon(page.curNoteId);
    return page.skillStep() == Step_Call_Highest_Weapon ? WeaponConfig::preWeaponId(weapon) : weapon;
}
void NoteUpgradeUI::OnLeftUpgrade() {
    if (page.skillStep() == Step_Upgrade_DisplayModel || page.skillStep() == Step_Call_Highest_Weapon)
        dealOneKeyUpgrade();
}
void NoteUpgradeUI::OnRightUpgrade() {
    switch (page.skillStep()) {
    case Step_None: return dealUnLock();
    case Step_Upgrade_DisplayModel:
    case Step_Upgrade_No_DisplayModel: return dealUpgrade();
    case Step_Max:
    case Step_PreView_NextWeapon: return leave();
    default: return;
    }
}
void NoteUpgradeUI::dealUnLock() {
    dealPay({.unlock = true}, WeaponId(page.curNoteId), WeaponIntent::unlock(WeaponId(page.curNoteId), PayPos::升级界面));
}
void NoteUpgradeUI::dealUpgrade() { dealPay({}, WeaponId(page.curNoteId), WeaponIntent::click(WeaponId(page.curNoteId), PayPos::升级界面)); }
void NoteUpgradeUI::dealOneKeyUpgrade() { dealPay({.oneKey = true}, oneKeyWeapon(), WeaponIntent::oneKey(oneKeyWeapon(), PayPos::升级界面)); }
void NoteUpgradeUI::dealPay(WeaponDeal deal, WeaponId weapon, const PayLogInfo& intent) {
    const int levelBefore = ItemManager::instance->level(weapon.value);
    PayIntent::save(intent);
    if (WeaponUpgradeController::dealPay(REQUEST, false, deal, weapon))
        celebrate(deal.unlock || deal.oneKey || ItemManager::instance->level(weapon.value) > levelBefore);
}

// --- Closing ---

void NoteUpgradeUI::OnClose() {
    const bool guided = guide->running() && page.curNoteType != NoteUIType::SchoolBus;
    const bool holidayLoss = request.reason == ShowReason::Resurrect && RunChoice::current().kind == RunChoice::HolidayBoss;
    if ((holidayLoss || (request.canBack && !guided)) && !offer->waitsForVideo())
        leave();
}
void NoteUpgradeUI::leave() {
    ClosePage();
    if (request.reason == ShowReason::Resurrect)
        return Revival::decline();
    if (request.reason == ShowReason::Show_Skill)
        request.callback();
}
void NoteUpgradeUI::ClosePage() {
    if (instace == this)
        close();
}

void NoteUpgradeUI::describe(Description<NoteUpgradeUI>& d) {
    using T = NoteUpgradeUI;
    CHILDREN(d, labMsg, labRate, labUpgradeNums, left, right, rlUpgradeNums, button1, button2, leftPrice, rightPrice, stage);
    d.child("board/btnClose", &T::btnClose);
    d.child("board/ribbon/labTitle", &T::labTitle);
    d.child("page", &T::card);
    d.child("window", &T::offer);
    CHILDREN(d, guide);
    FIELDS(d, leftButtonPos, rightButtonPos);
    MESSAGES(d, OnLeft, OnRight);
}
