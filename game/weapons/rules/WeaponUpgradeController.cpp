#include "game/weapons/rules/WeaponUpgradeController.h"
#include "game/core/PayManager.h"
#include "game/core/Payments.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Purchase.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponInf.h"

static constexpr const char* KEY_DISCOUNT = "NeedShowCheapBtn";
static constexpr float DISCOUNT_YUAN = 1;
static constexpr PurchasePolicy WEAPON{.free = false, .tips = true, .topUp = PurchasePolicy::fixedTopUp<10'000, 70>};

using CheapBuy = WeaponInf::CheapBuy;
static bool offered(CheapBuy offer) {
    return WeaponInf::present() && WeaponInf::current().cheapBuy() == offer && PlayerUtils::GetInt(KEY_DISCOUNT) == 1;
}
static void takeOffer() {
    WeaponInf::current().MarkBuyWarriorGift();
    PlayerUtils::Save(KEY_DISCOUNT, 0);
}

static int priceOf(WeaponDeal deal, const WeaponProperty& weapon, const Row<WeaponProperty>& next) {
    switch (deal) {
    case WeaponDeal::Unlock: return weapon.callPayConfigId;
    case WeaponDeal::OneKey: return weapon.oneKeyUpgradeConfigId;
    case WeaponDeal::Evolution: return next ? next->callPayConfigId : 0;
    case WeaponDeal::Upgrade: break;
    }
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(WeaponId(weapon.weaponId));
    return level && !weapon.isMaxLevel() ? level->payConfigId : 0;
}

bool WeaponUpgradeController::dealPay(WeaponDeal deal, WeaponId& weapon, const PayLogInfo& intent, const CallBack_Void_B& call) {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    if (!row)
        return false;
    const Row<WeaponProperty> next = WeaponConfig::getWeaponVO(WeaponId(row->nextLevelWeaponId));
    const bool moves = deal == WeaponDeal::OneKey || deal == WeaponDeal::Evolution;
    if (moves && !next)
        return false;
    const WeaponId old = weapon, shown = moves ? WeaponId(next->weaponId) : old;  // news of the change may reach the caller's `weapon`

    if (deal == WeaponDeal::Unlock && !row->Have() && offered(CheapBuy::BuyWeapon) && Payments::payMoney(DISCOUNT_YUAN)) {
        takeOffer();
        return WeaponConfig::UpgradeWeapon(old, true) == WeaponUpgradeResult::SUCCESS;
    }
    const Sale sale = buy(PayManager::getConfig(priceOf(deal, *row, next)), WEAPON, intent, [=](Sale sale) {
        if (deal != WeaponDeal::OneKey)
            WeaponConfig::UpgradeWeapon(shown, deal != WeaponDeal::Upgrade);
        else {
            if (sale == Sale::Money && offered(CheapBuy::OneKey))
                takeOffer();
            WeaponConfig::QuickUpgradeWeapon(old);
        }
    });
    if (!sold(sale))
        return false;
    weapon = shown;
    if (sale == Sale::Money || deal == WeaponDeal::Unlock)
        call(true);
    if (sale != Sale::Money && deal != WeaponDeal::OneKey && WeaponInf::present())
        WeaponInf::current().paid();
    return true;
}

WeaponUpgradeStep WeaponUpgradeController::CheckStep(WeaponId weapon) {
    if (!RoleConfig::IsRoleHasWeapon(WeaponConfig::FindWeaponOwner(weapon)))
        return WeaponUpgradeStep::Step_None;
    if (WeaponConfig::isWeaponMaxLevel(weapon))
        return WeaponConfig::HasNextWeapon(weapon) ? WeaponUpgradeStep::Step_Evolu : WeaponUpgradeStep::Step_Max;
    return WeaponConfig::HasNextWeapon(weapon) ? WeaponUpgradeStep::Step_Upgrade_DisplayModel : WeaponUpgradeStep::Step_Upgrade_No_DisplayModel;
}
