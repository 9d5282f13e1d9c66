#pragma once
#include "game/shop/packs/UIPackageBase.h"
#include "game/shop/rules/UIBigGiftsManager.h"

// Sells the warrior gift.
class UIBigGifts : public GameScreen<UIBigGifts, UIPackageBase> {
public:
    static constexpr const char* Name = "UIBigGifts";

    static void Show(BigGiftsType /*type*/, BigGiftsShowPostion /*pos*/) { open(3000); }
    // Shows it and counts the push, if the server allows one at this position now.
    static bool push(BigGiftsShowPostion pos) {
        UIBigGiftsManager& gifts = UIBigGiftsManager::current();
        if (!gifts.CanShowWarriorGift(pos))
            return false;
        gifts.SaveGiftAlreadyOpenTime(pos);
        Show(BigGiftsType::Warrior, pos);
        return true;
    }
    static void describe(Description<UIBigGifts>& d);
};
