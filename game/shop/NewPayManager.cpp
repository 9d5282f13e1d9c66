#include "game/shop/NewPayManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/rules/WeaponConfig.h"

using enum WeaponPayByType;
static constexpr int MORE_DIAMONDS = 70;

static PurchasePolicy oneTopUp(bool force) {
    return {.moneyPaid = force,
            .free = false,
            .tips = true,
            .afterTopUp = PurchasePolicy::NoMoreTry,
            .topUp = PurchasePolicy::fixedTopUp<10'000, MORE_DIAMONDS>};
}

void NewPayManager::dealUnlockRole(HeroId id, bool force, const CallBack_Void_B& call) {
    const Row<RoleLevelProperty> first = RoleConfig::getRoleLevelInfo(id, 1);
    if (!first)
        return;
    const PurchasePolicy policy{.moneyPaid = force, .free = false, .tips = true, .topUp = PurchasePolicy::fixedTopUp<30'000, MORE_DIAMONDS>};
    buy(PayManager::getConfig(first->payConfigId), policy, {PayReason::Buy, id.value, 1, 1, PayPos::选人界面}, [&](Sale) {
        ItemManager::instance->AddItem(id.value, 1);
        ItemManager::instance->UpgradeItemTo(id.value, RoleConfig::getRoleShownConfig(id).minLevel);
        call(true);
    });
}

void NewPayManager::dealOneKeyWakeUp(HeroId id, bool force, const CallBack_Void_B& call) {
    if (ItemManager::instance->level(id.value) >= HeroDeals::WOKEN)
        return;  // he would pay to lose levels
    const PayLogInfo intent{PayReason::Upgrade_Role, id.value, RoleLevelProperty::BEFORE_WAKING, 20, PayPos::选人界面};
    buy(PayManager::getConfig(RoleConfig::getRoleShownConfig(id).wakeUpPayConfigId), oneTopUp(force), intent, [&](Sale) {
        ItemManager::instance->UpgradeItemTo(id.value, HeroDeals::WOKEN);
        call(true);
    });
}

static Row<PayConfigItem> priceOf(const WeaponProperty& weapon, WeaponPayByType type) {
    if (type == 武器一键升级 || type == 武器解锁)
        return PayManager::getConfig(type == 武器解锁 ? weapon.callPayConfigId : weapon.oneKeyUpgradeConfigId);
    if (type == 武器进化) {
        const Row<WeaponProperty> next = WeaponConfig::getWeaponVO(WeaponId(weapon.nextLevelWeaponId));
        return next ? PayManager::getConfig(next->callPayConfigId) : nullptr;
    }
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(WeaponId(weapon.weaponId));
    return level ? PayManager::getConfig(level->payConfigId) : nullptr;
}
static void improve(WeaponId id, WeaponPayByType type) {
    if (type == 武器一键升级)
        WeaponConfig::QuickUpgradeWeapon(id);
    else if (type == 武器进化)
        WeaponConfig::UpgradeWeapon(WeaponId(WeaponConfig::getWeaponVO(id)->nextLevelWeaponId), true);
    else
        WeaponConfig::UpgradeWeapon(id, type == 武器解锁);
}
bool NewPayManager::dealWeaponPay(int, WeaponId id, WeaponPayByType type, bool force, const CallBack_Void_B& call) {
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(id);
    const Row<PayConfigItem> price = weapon ? priceOf(*weapon, type) : nullptr;
    const bool atOnce = canPayAtOnce(price, oneTopUp(force));
    const Sale sale = buy(price, oneTopUp(force), PayIntent::current().last, [&](Sale paidBy) {
        if (paidBy == Sale::Money || type == 武器一键升级) {
            improve(id, type);
            return call(true);
        }
        if (type == 武器解锁)
            call(true);
        improve(id, type);
        if (WeaponPropertyPanel::isOpen() && WeaponPropertyPanel::instance->from == EnterWeaponFrom::GameLevelPanel)
            WeaponPropertyPanel::instance->OnClickShowEnchantPage();
    });
    return sold(sale) && atOnce;
}

bool NewPayManager::dealPetPay(Row<PayConfigItem> config, PetId id, bool unlock, bool quick, bool evolve, int toLevel, bool force,
                               const CallBack_Void_B& call) {
    if (!PetManager::getPet(id))
        return false;
    const PetOrder order{config, id, unlock, quick, evolve, toLevel};
    const PurchasePolicy policy{.fragments = true, .money = unlock || quick, .moneyPaid = force};
    const bool atOnce = canPayAtOnce(config, policy);
    const Sale sale = buy(config, policy, PayIntent::current().last, [&](Sale paidBy) {
        if (paidBy == Sale::Money && !force && PetUpgradeController::sellsAtDiscount(order))
            PetUpgradeController::markDiscountBought();
        order.grant(paidBy);
        call(true);
    });
    return sold(sale) && atOnce;
}

void NewPayManager::dealResurrectPay(const CallBack_Void_B& call) {
    const PayConfigItem price{.priceInDiamond = REVIVAL_DIAMONDS, .priceInLess = MORE_DIAMONDS};
    buy(&price, {}, PayIntent::current().last, [&](Sale) {
        GameDataManager::addVal(G_DataType::Resurrect_Count, 1);
        call(true);
    });
}
