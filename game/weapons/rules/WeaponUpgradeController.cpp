#include "game/weapons/rules/WeaponUpgradeController.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/shop/rules/SessionDiscount.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponInf.h"

static constexpr auto TOP_UP = PurchasePolicy::fixedTopUp<10'000, 70>;
static constexpr PurchasePolicy FIRST_TRY{.free = false, .tips = true, .afterTopUp = PurchasePolicy::NoMoreTry, .topUp = TOP_UP};
static constexpr PurchasePolicy FORCED{.free = false, .tips = true, .topUp = TOP_UP};

static bool offered(WeaponInf::CheapBuy offer) {
    return WeaponInf::present() && WeaponInf::current().cheapBuy() == offer && SessionDiscount::isInForce();
}
// The discount's button stands in place of the usual price. It charges that of the warrior gift, and counts as that gift.
static bool sellAtDiscount(WeaponId weapon, bool oneKey) {
    return MoneyOffer::sell(MoneyOffer::WarriorGift, PayPos::武器界面, [=] {
        WeaponInf::current().MarkBuyWarriorGift();
        SessionDiscount::take();
        oneKey ? WeaponConfig::QuickUpgradeWeapon(weapon) : WeaponConfig::UpgradeWeapon(weapon, true);
    });
}

int WeaponUpgradeController::priceOf(WeaponDeal deal, WeaponId weapon) {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    if (!row)
        return 0;
    if (deal.evolution || deal.oneKey) {
        const Row<WeaponProperty> next = WeaponConfig::getWeaponVO(WeaponId(row->nextLevelWeaponId));
        return !next ? 0 : deal.evolution ? next->callPayConfigId : row->oneKeyUpgradeConfigId;
    }
    if (deal.unlock)
        return row->callPayConfigId;
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon);
    return level && !row->isMaxLevel() ? level->payConfigId : 0;
}

bool WeaponUpgradeController::dealPay(int requestCode, bool force, WeaponDeal deal, WeaponId& weapon, const CallBack_Void_B& call) {
    const Row<PayConfigItem> price = PayManager::getConfig(priceOf(deal, weapon));
    if (!price)
        return false;
    const bool moves = deal.evolution || deal.oneKey, oneKey = deal.oneKey && !deal.evolution, unlock = deal.unlock && !moves;
    // Listeners of the change may write the caller's `weapon`, so both ids are copied first.
    const WeaponId old = weapon, shown = moves ? WeaponId(WeaponConfig::getWeaponVO(old)->nextLevelWeaponId) : old;

    if (deal.discount) {
        const bool stands =
            oneKey ? offered(WeaponInf::CheapBuy::OneKey) : offered(WeaponInf::CheapBuy::BuyWeapon) && !WeaponConfig::IsRoleHasWeapon(old);
        const bool paid = stands && sellAtDiscount(old, oneKey);
        if (paid)
            weapon = shown;
        return paid;
    }
    const Sale sale = buy(price, force ? FORCED : FIRST_TRY, PayLogInfo(PayIntent::current().last), [=](Sale paidWith) {
        if (unlock && paidWith != Sale::Money)
            call(true);
        if (oneKey)
            WeaponConfig::QuickUpgradeWeapon(old);
        else
            WeaponConfig::UpgradeWeapon(shown, moves || unlock);
    });
    if (sale == Sale::ToppedUp)
        GameEventDispatcher::dispatcherEvent(WeaponTopUpEvent(requestCode));
    if (!sold(sale))
        return false;
    weapon = shown;
    if (sale == Sale::Money)
        call(true);
    if (sale != Sale::Money && !oneKey && WeaponInf::present())
        WeaponInf::current().paid();
    return true;
}

WeaponUpgradeStep WeaponUpgradeController::CheckStep(WeaponId weapon) {
    using enum WeaponUpgradeStep;
    if (!RoleConfig::IsRoleHasWeapon(WeaponConfig::FindWeaponOwner(weapon)))
        return Step_None;
    if (WeaponConfig::isWeaponMaxLevel(weapon))
        return WeaponConfig::HasNextWeapon(weapon) ? Step_Evolu : Step_Max;
    return WeaponConfig::HasNextWeapon(weapon) ? Step_Upgrade_DisplayModel : Step_Upgrade_No_DisplayModel;
}
