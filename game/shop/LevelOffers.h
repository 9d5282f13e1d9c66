#pragma once
#include "game/core/Ids.h"
#include "game/core/ItemID.h"

struct NewYearPurchaseMessage;
struct PayConfigItem;
enum class EQuenthHelpType;

// What the level map and the holiday boss sell. Each takes the payment and grants the goods in one call, and returns whether
// it did. A refused payment shows a tip. What can't grow any further isn't sold.
struct LevelOffers {
    static bool topUp(ItemID::Id currency);                              // without a tip: the screen has said already what is short
    static bool pack(const NewYearPurchaseMessage& offer, HeroId hero);  // for diamonds
    static bool firstWeapon(HeroId hero);                                // at the weapon screen's price

    // For money. A weapon is in the running hero's hand at once.
    static bool enchantment(WeaponId weapon);  // the whole stage that the player works on
    static bool nextWeapon(WeaponId weapon);
    static bool nextStage(PetId pet);
    static bool awakening(HeroId hero);
    static bool highestLevel(HeroId hero);

    // What accepting that help in the fight with the holiday boss will charge. The pet is a present.
    static PayConfigItem priceOfHelp(EQuenthHelpType kind, HeroId hero, PetId pet, const NewYearPurchaseMessage& pack);
};
