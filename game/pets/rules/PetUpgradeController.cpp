#include "game/pets/rules/PetUpgradeController.h"

PetUpgradeStep PetUpgradeController::getPetCurrStep(PetId) { return PetUpgradeStep::None; }
Row<PayConfigItem> PetUpgradeController::priceOf(PetDeal, PetId) { return {}; }
bool PetUpgradeController::dealPay(PetDeal, PetId, const PayLogInfo&, bool) { return false; }
