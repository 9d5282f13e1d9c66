#pragma once

// The warrior pack is sold once. The discounts of the hero, weapon, pet and VIP screens count as that sale,
// so after any of them no other is offered.
struct UIBigGiftsManager {
    static bool CanBuyWarriorGift();
    static void MarkBuyWarriorGift();
};
