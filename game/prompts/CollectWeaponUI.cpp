#include "game/prompts/CollectWeaponUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Tips.h"
#include "game/facade/GameUIManager.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/sdk/ServerData.h"
#include "game/shop/PriceWords.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/WeaponView.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponUpgradeController.h"

static constexpr int REQUEST = 320;
static constexpr int LEAST_SHARE = 40, ABOVE_SHARE = 80;  // percent
static constexpr PayPos PAGE{34};                         // in the spending log

// A first weapon is unlocked. A later one comes with the one-key upgrade of the one before it.
static WeaponDeal dealFor(WeaponId weapon) { return WeaponConfig::preWeaponId(weapon) ? WeaponDeal{.oneKey = true} : WeaponDeal{.unlock = true}; }
static WeaponId subjectFor(WeaponId weapon) { return dealFor(weapon).oneKey ? WeaponConfig::preWeaponId(weapon) : weapon; }

void CollectWeaponUI::Show(WeaponId weapon) { open(Depth::onTop(0))->ShowPage(weapon); }

void CollectWeaponUI::setUp() {
    GameEventDispatcher::addListener(this, &CollectWeaponUI::OnUpgradeListener);
    GameEventDispatcher::addListener(this, &CollectWeaponUI::OnTopUp);
}

void CollectWeaponUI::enabled() {
    labRate->setText(textOf("{}%的小伙伴已经拥有", Random::current().range(LEAST_SHARE, ABOVE_SHARE)));
    spfinger->setActive(ServerData::GetBoolParam("ShowBrasslanSomeFingers", false) && GameDataManager::getCurrentChannel() != GameChannel::纯净包);
}

void CollectWeaponUI::refresh() {
    if (noteWeaponId)
        labPayAnnotate->setText(
            currencyWords(PayManager::getConfig(WeaponUpgradeController::priceOf(dealFor(noteWeaponId), subjectFor(noteWeaponId)))) + "购买");
}
void CollectWeaponUI::ShowPage(WeaponId weapon) {
    noteWeaponId = weapon;
    refresh();
    labName->setText(ItemManager::instance->GetItem(weapon.value).name);
    labPromise->setText(LevelResult::promiseOf(weapon.value));
    rlModelContainer->show(weapon);
}

void CollectWeaponUI::dealBuy(bool force) {
    if (WeaponConfig::IsRoleHasWeapon(noteWeaponId))
        return OnClose();
    WeaponId subject = subjectFor(noteWeaponId);
    PayIntent::save(WeaponIntent::unlock(subject, PAGE, WeaponIntent::COLLECTED));
    if (WeaponUpgradeController::dealPay(REQUEST, force, dealFor(noteWeaponId), subject))
        Tips::show("恭喜你永久拥有了该武器");
}

void CollectWeaponUI::OnTopUp(WeaponTopUpEvent& event) {
    if (event.requestCode == REQUEST)
        dealBuy(true);
}

void CollectWeaponUI::OnUpgradeListener(ItemUpgradeEvent& event) {
    if (event.itemId == noteWeaponId.value)
        OnClose();
}

void CollectWeaponUI::OnClose() {
    if (!isOpen())
        return;
    hide();
    GameUIManager::ShowResult();
}

void CollectWeaponUI::describe(Description<CollectWeaponUI>& d) {
    CHILDREN(d, labName, labRate, labPromise, labPayAnnotate, rlModelContainer, spfinger);
    MESSAGES(d, OnBuy);
}
