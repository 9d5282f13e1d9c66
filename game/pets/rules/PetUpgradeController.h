#pragma once
#include "game/core/Ids.h"
#include "game/core/PayConfigItem.h"
#include "game/core/Purchase.h"
#include "game/pets/rules/PetEnums.h"

enum class PetDeal {
    Unlock,       // the pet itself
    Upgrade,      // one step, or evolving when it has all steps
    QuickUpgrade  // all steps up to the next stage, and evolving
};

// One purchase for a pet: what it costs and what it brings.
struct PetOrder {
    Row<PayConfigItem> config;
    PetId petId;
    bool unlock = false, quick = false, evolve = false;  // `evolve` changes nothing
    int toLevel = 1;

    void grant(Sale paidBy) const;
};

// The price rule for all that is done to pets: fragments first, then coins or diamonds with a top-up when the player is
// short. An unlock and a one-key upgrade are sold for money, too. The caller leaves the spend intent.
//
//     PetUpgradeController::deal(PetDeal::Unlock, pet, {PayReason::Buy, pet.value, 1, -1, PayPos::宠物界面});
class PetUpgradeController : public Current<PetUpgradeController> {
public:
    static PetUpgradeStep getPetCurrStep(PetId pet);

    // Returns true only if the player could pay at once. After a top-up or a sale for money the pet has grown as well, but
    // the result is false. With `force` a price in money counts as paid.
    static bool dealPay(Row<PayConfigItem> config, PetId petId, bool unlock, bool quick, bool evolve, int toLevel, bool force);
    // The answers to a sale for money. With true they repeat the last dealPay with `force`; the second one also counts as the warrior gift.
    static void OnPayResult(bool result, int = 0, int = 0);
    static void OnPayCheapCallPetResult(bool result, int = 0, int = 0);

    // The same for the pet's own next step. Without a price there is nothing to buy. deal() returns whether it was sold, however it was paid.
    static PetOrder orderOf(PetDeal deal, PetId pet);
    static Row<PayConfigItem> priceOf(PetDeal deal, PetId pet) { return orderOf(deal, pet).config; }
    static bool deal(PetDeal deal, PetId pet, const PayLogInfo& intent);
    static bool comesForFragments(PetId pet);  // the player lacks him, but has all his fragments

    static bool sellsAtDiscount(const PetOrder& order);  // a sale of it for money would be the pet screen's discount
    static void markDiscountBought();

private:
    static Sale settle(PetOrder order, bool force);
    PetOrder pending;
};
