#include "game/heroes/HeroDeals.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/facade/DataController.h"
#include "game/heroes/rules/RoleConfig.h"

static constexpr int UNLOCK_COIN_TOP_UP = 30'000;
enum LogKind { UNLOCK = 1, UPGRADE = 3, TOP_LEVEL = 10, SUPER_WAKE = 20 };  // in the spending log

static int topUpForUnlock(const PayConfigItem& price, int itemId, int missing) {
    return itemId == ItemID::Coin ? UNLOCK_COIN_TOP_UP : PurchasePolicy::rowsOrPack(price, itemId, missing);
}
static constexpr PurchasePolicy FOR_UNLOCK{.free = false, .tips = true, .topUp = topUpForUnlock};
static constexpr PurchasePolicy FOR_LEVELS{.tips = true, .topUp = PurchasePolicy::fixedTopUp<10'000, 70>};
static constexpr PurchasePolicy FOR_SUPER_WAKE{.tips = true};

static PurchasePolicy forced(PurchasePolicy policy, bool force) {
    policy.moneyPaid = force;
    return policy;
}
static int levelOf(HeroId hero) { return ItemManager::instance->level(hero.value); }

HeroId HeroDeals::currentHero() {
    const bool inRun = GameDataManager::status() != GameStatus::Menu;
    return HeroId(inRun ? GameDataManager::getCurrentRoleId() : DataController::instance->CurSelectRoleIdInUI);
}

Row<PayConfigItem> HeroDeals::priceOfLevel(HeroId hero, int level) {
    const Row<RoleLevelProperty> row = RoleConfig::getRoleLevelInfo(hero, level);
    return row ? PayManager::getConfig(row->payConfigId) : nullptr;
}
Row<PayConfigItem> HeroDeals::priceOfSuperWake(HeroId hero) { return PayManager::getConfig(RoleConfig::getRoleShownConfig(hero).wakeUpPayConfigId); }
Row<PayConfigItem> HeroDeals::priceOfTopLevel(HeroId hero) { return PayManager::getConfig(RoleConfig::getRoleShownConfig(hero).oneKeyPayConfigId); }

void HeroDeals::grant(HeroId hero) {
    ItemManager::instance->AddItem(hero.value, 1);
    ItemManager::instance->UpgradeItemTo(hero.value, RoleConfig::getRoleShownConfig(hero).minLevel);
}
void HeroDeals::grantFirst() {
    if (!ItemManager::instance->owns(ItemID::Role1))
        ItemManager::instance->AddItem(ItemID::Role1, 1);
}

Sale HeroDeals::unlock(HeroId hero, bool force) {
    if (RoleConfig::owns(hero))
        return Sale::NoGoods;
    return buy(priceOfLevel(hero, 1), forced(FOR_UNLOCK, force), {PayReason::Buy, hero.value, 1, UNLOCK, PayPos::选人界面},
               [hero](Sale) { grant(hero); });
}

Sale HeroDeals::upgrade(HeroId hero, bool force) {
    if (!RoleConfig::owns(hero))
        return Sale::NoGoods;
    const int next = levelOf(hero) + 1;
    return buy(priceOfLevel(hero, next), forced(FOR_LEVELS, force), {PayReason::Upgrade_Role, hero.value, next, UPGRADE, PayPos::选人界面},
               [=](Sale sale) {
                   if (sale == Sale::Money)
                       DataController::SaveUpgradeItemId(DealReason::Upgrade, hero.value, next);
                   ItemManager::instance->UpgradeItem(hero.value, 1);
               });
}

// What wasn't paid in coins or diamonds is recorded for the missions that the server orders.
static Sale raiseTo(HeroId hero, int level, Row<PayConfigItem> price, const PurchasePolicy& policy, LogKind kind, DealReason list) {
    if (!RoleConfig::owns(hero) || levelOf(hero) >= level)
        return Sale::NoGoods;
    return buy(price, policy, {PayReason::Upgrade_Role, hero.value, RoleLevelProperty::BEFORE_WAKING, kind, PayPos::选人界面}, [=](Sale sale) {
        if (sale != Sale::Currency)
            DataController::SaveUpgradeItemId(list, hero.value, 0);
        ItemManager::instance->UpgradeItemTo(hero.value, level);
    });
}

Sale HeroDeals::superWake(HeroId hero, bool force) {
    return raiseTo(hero, WOKEN, priceOfSuperWake(hero), forced(FOR_SUPER_WAKE, force), SUPER_WAKE, DealReason::QuickEnchant);
}
Sale HeroDeals::raiseToTop(HeroId hero, bool force) {
    return raiseTo(hero, RoleLevelProperty::HIGHEST, priceOfTopLevel(hero), forced(FOR_LEVELS, force), TOP_LEVEL, DealReason::QuickUpgrade);
}

bool HeroDeals::hasAllElements() {
    for (int i = 0; i < RoleConfig::RoleCount() - 1; ++i)
        if (ItemManager::instance->level(idOf(HeroIndex(i)).value) < 1)
            return false;
    return true;
}
