#include "game/boot/bridges/WeaponInfImpl.h"
#include "game/facade/DataController.h"
#include "game/shop/CheapBuy.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/weapons/WeaponPropertyPanel.h"

WeaponInf::CheapBuy WeaponInfImpl::cheapBuy() {
    const Ref<WeaponPropertyPanel> screen = WeaponPropertyPanel::instance;
    if (screen && screen->CheapBuy_BuyWeapon->inForce())
        return CheapBuy::BuyWeapon;
    return screen && screen->CheapBuy_OneKey->inForce() ? CheapBuy::OneKey : CheapBuy::None;
}

void WeaponInfImpl::MarkBuyWarriorGift() { UIBigGiftsManager::MarkBuyWarriorGift(); }

void WeaponInfImpl::paid() {
    if (WeaponPropertyPanel::isOpen() && WeaponPropertyPanel::instance->from == EnterWeaponFrom::GameLevelPanel)
        WeaponPropertyPanel::instance->OnClickShowEnchantPage();
}

void WeaponInfImpl::SaveUpgradeItemId(WeaponId weapon) { DataController::SaveUpgradeItemId(DealReason::QuickUpgrade, weapon.value, 0); }
void WeaponInfImpl::stageEnchanted(int itemId) { DataController::SaveUpgradeItemId(DealReason::QuickEnchant, itemId, 0); }
