#include "game/older/run_end/ResurrectUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Table.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Callback.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Payments.h"
#include "game/core/Tips.h"
#include "game/facade/DataController.h"
#include "game/heroes/HeroView.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/UIRoleController.h"
#include "game/loading/LoadingInGame.h"
#include "game/older/Older.h"
#include "game/older/levels/ModelLevel_GameOver.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/Revival.h"
#include "game/run_screens/ScoreCountUI.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/SDKManager.h"
#include "game/shop/NoticeManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/kit/GuideFinger.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/WeaponView.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponProperty.h"

using Data = GameDataManager;
using enum NoticeType;

static constexpr int PRICE = 10, TOP_UP = 70, DAILY_LIMIT = 31, REVIVALS = 1, LEAST_SHARE = 40, MOST_SHARE = 89, LOGGED_AS = 8, UPGRADE_SCREEN = 10;
static constexpr const char* AT_THE_TOP = "当前英雄，已经达到最高级别。";
enum NoteSound { WEAPON_COLLECTED, WEAPON_RAISED, HERO_RAISED };
static constexpr Vec3 BESIDE_BUTTON{100, 0, 0};

static int heroLevel() { return ItemManager::instance->level(Data::getCurrentRoleId()); }

// This dialog has no page for pets: then it speaks of the hero.
static NoticeType firstSuggestion() {
    switch (NoticeManager::getNoticeItem(NoticeFrom::Resurrect, NoteCategory::None).type()) {
    case Upgrade_Weapon:
    case Upgrade_Weapon_Common: return Upgrade_Weapon;
    case Collect_Weapon:
    case Collect_Weapon_Common: return Collect_Weapon;
    case NORMAL:
    case NORMAL_Common: return NORMAL;
    default: return Upgrade_Role;
    }
}

void ResurrectUI::setUp() {
    forceUpgrade = DataController::getValuei(DataController::K_Die_time) <= 1 && Data::getCurrentRoleId() == ItemID::Role1 && heroLevel() == 1;
    DataController::addValue(DataController::K_Die_time, 1);
    continuePlace = btnContinue->localPosition();
    btnContinue->setActive(DataController::instance->CurSelectGameMode != GameMode::Classic
                           || DataController::getTimesForDay(REVIVALS) < DAILY_LIMIT);
    labRate->setText(textOf("{}%", Random::current().range(LEAST_SHARE, MOST_SHARE + 1)));
    notice = firstSuggestion();
    if (UIMusicManager::instance)
        UIMusicManager::instance->PlayNoteMusic(notice == Collect_Weapon   ? WEAPON_COLLECTED
                                                : notice == Upgrade_Weapon ? WEAPON_RAISED
                                                                           : HERO_RAISED,
                                                true);
    GameEventDispatcher::addListener(this, &ResurrectUI::OnUpgradeEvent);
}
void ResurrectUI::enabled() {
    Data::setStatus(GameStatus::Dead);
    if (GamePauseUI::isOpen())
        GamePauseUI::hide();
    Older::ui().resumeRun();
    RefreshPage();
    forceUpgrade = forceUpgrade && btnContinue->active();  // else nothing would end it
    showGuide();
}
// A beginner is led to the upgrade first, and then to the revival.
void ResurrectUI::showGuide() {
    objFinger->hide();
    if (forceUpgrade)
        objFinger->pointAt(wasAway || !btnUpgrade->node().active() ? *btnContinue : btnUpgrade->node(), BESIDE_BUTTON, true);
}

// --- The suggestion ---

void ResurrectUI::RefreshPage() {
    if (aboutWeapon())
        RefreshWeaponModel(RoleConfig::getRoleWeaponId(HeroId(Data::getCurrentRoleId())));
    else if (notice == Upgrade_Role)
        RefreshRoleModel(HeroId(Data::getCurrentRoleId()));
    else
        RefreshNormalPage();
}
void ResurrectUI::showModel(bool ofWeapon) {
    tranModel->node().setActive(!ofWeapon);
    tranWeapon->node().setActive(ofWeapon);
    rlLevel->setActive(ofWeapon);
}
void ResurrectUI::suggest(const char* caption, const char* note, const char* message, int levelsLeft) {
    btnUpgrade->node().setActive(caption);
    rlSelect->setActive(caption);
    btnContinue->setLocalPosition(caption ? continuePlace : Vec3{});
    btnUpgrade->setText(caption ? caption : "");
    labNote->setText(note);
    labMsg->setText(message);
    rlNums->setActive(levelsLeft > 0);
    labNum->setText(textOf("{}", levelsLeft));
}
void ResurrectUI::showHero(HeroId role) {
    showModel(false);
    tranModel->show(role);
    if (tranModel->controller())
        tranModel->controller()->PlayWeaponAnima();
}
void ResurrectUI::RefreshNormalPage() {
    showHero(HeroId(Data::getCurrentRoleId()));
    suggest(nullptr, "", AT_THE_TOP, 0);
}
void ResurrectUI::RefreshRoleModel(HeroId role) {
    showHero(role);
    if (const int left = Older::TOP_LEVEL - ItemManager::instance->level(role.value); left > 0)
        suggest("升  级", "的小伙伴选择升级", "只有升级才能让我变得更强大，你愿意帮助我吗？", left);
    else
        suggest(nullptr, "", AT_THE_TOP, 0);
}
void ResurrectUI::RefreshWeaponModel(WeaponId id) {
    showModel(true);
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(id);
    const int level = weapon->Have() ? weapon->GetLevel() : 0;
    int stars = 0;
    tranWeapon->show(id);
    rlLevel->eachBelow<Sprite>([&](Sprite& star) { star.setPicture(stars++ < level ? "star" : "star_black"); });
    if (level)
        suggest("强  化", "的小伙伴选择强化", "强化武器能提升你的战斗力变大更加强大，快去试试。", weapon->maxLevel - level);
    else
        suggest("领  取", "的小伙伴已经领取", "此武器能让前方的怪物闻风丧胆，领取后即可拥有超强威力。", 0);
}
void ResurrectUI::OnUpgradeEvent(ItemUpgradeEvent& event) {
    if (notice == NORMAL || (!ItemManager::instance->isA(event.itemId, "weapon") && !ItemManager::instance->isA(event.itemId, "role")))
        return;
    const WeaponStatus weapons = RoleConfig::getRoleWeaponStatus(HeroId(Data::getCurrentRoleId()));
    const bool heroAtTop = heroLevel() >= Older::TOP_LEVEL;
    if (notice == Collect_Weapon)
        notice = Upgrade_Weapon;
    else if (notice != Upgrade_Role && weapons == WeaponStatus::Max)
        notice = heroAtTop ? NORMAL : Upgrade_Role;
    else if (notice == Upgrade_Role && event.itemId == Data::getCurrentRoleId() && heroAtTop)
        notice = weapons == WeaponStatus::None ? Collect_Weapon : weapons == WeaponStatus::Max ? NORMAL : Upgrade_Weapon;
    if (isOpen())
        RefreshPage();
}

void ResurrectUI::OnDealRole() {
    stepAside();
    RolePropertyPanel::Show(SELECT_INDEX::UPGRADE, "", {this, &ResurrectUI::onBackEvt}, false, forceUpgrade);
}
void ResurrectUI::OnDealWeapon() {
    stepAside();
    WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, "", {this, &ResurrectUI::onBackEvt}, false);
}
void ResurrectUI::stepAside() {
    hide();
    if (GameRunUI::instance)
        GameRunUI::Hide(false);
}
void ResurrectUI::onBackEvt() {
    wasAway = true;
    if (GameRunUI::instance)
        GameRunUI::Show();
    open();
}

// --- The two ends ---

void ResurrectUI::dealContinue(bool force) {
    ItemManager& items = ItemManager::current();
    LogSender::SaveIntentPayInfo(PayReason::Buy, ItemID::Resurrect, Data::getCurrentRoleId(), LOGGED_AS, PayPos(UPGRADE_SCREEN));
    if (force)
        ++DataController::instance->ResurrectCount;
    else if (items.UseItem(ItemID::Resurrect, 1))
        Tips::show("免费复活");
    else if (items.UseItem(ItemID::Diamond, PRICE))
        SDKManager::channel().buy("死亡复活", 1, "2", PRICE);
    else {
        forceUpgrade = false;
        showGuide();
        if (Payments::topUp(ItemID::Diamond, TOP_UP))
            dealContinue(true);
        return;
    }
    close();
    Revival::grant();
}
void ResurrectUI::OnClose() {
    if (forceUpgrade)
        return;
    close();
    if (DataController::instance->CurSelectGameMode == GameMode::Adventure)
        return ModelLevel_GameOver::GameOverShowTime();
    DataController::instance->isGoGame = LoadingInGame::Menu;
    ScoreCountUI::open();
}

void ResurrectUI::describe(Description<ResurrectUI>& d) {
    CHILDREN(d, btnUpgrade, btnContinue, rlNums, rlLevel, rlSelect, objFinger, labNum, labMsg, labRate, labNote, tranModel, tranWeapon);
    MESSAGES(d, OnContinue, OnUpgrade);
}
