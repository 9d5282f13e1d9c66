#include "game/boot/bridges/WeaponInfImpl.h"
#include "game/facade/DataController.h"
#include "game/shop/rules/UIBigGiftsManager.h"

void WeaponInfImpl::MarkBuyWarriorGift() { UIBigGiftsManager::MarkBuyWarriorGift(); }
void WeaponInfImpl::SaveUpgradeItemId(WeaponId weapon) { DataController::SaveUpgradeItemId(DealReason::QuickUpgrade, weapon.value, 0); }
void WeaponInfImpl::stageEnchanted(int itemId) { DataController::SaveUpgradeItemId(DealReason::QuickEnchant, itemId, 0); }
