#include "game/weapons/rules/WeaponUpgradeController.h"

bool WeaponUpgradeController::dealPay(WeaponDeal, WeaponId&, const PayLogInfo&, const CallBack_Void_B&) { return false; }
WeaponUpgradeStep WeaponUpgradeController::CheckStep(WeaponId) { return WeaponUpgradeStep::Step_None; }
