#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include "game/core/PayConfigItem.h"
#include "game/pets/rules/PetEnums.h"
struct PayLogInfo;

enum class PetDeal {
    Unlock,       // the pet itself
    Upgrade,      // one step, or evolving when it has all steps
    QuickUpgrade  // all steps up to the next stage, and evolving
};

// The one price rule for all that is done to pets.
//
//     if (const Row<PayConfigItem> price = PetUpgradeController::priceOf(PetDeal::Unlock, pet)) …
//     PetUpgradeController::dealPay(PetDeal::Unlock, pet, {PayReason::Buy, pet.value, 1, -1, PayPos::宠物界面});
class PetUpgradeController {
public:
    static PetUpgradeStep getPetCurrStep(PetId pet);
    static Row<PayConfigItem> priceOf(PetDeal deal, PetId pet);  // none: there is nothing to buy

    // Pays, tops up where the player is short, and carries it out. True: it is done, so there is nothing to
    // repeat. `discount`: the button sells the pet together with the warrior pack, which counts as bought then.
    static bool dealPay(PetDeal deal, PetId pet, const PayLogInfo& intent, bool discount = false);
};
