#pragma once
#include "game/ui/GameScreen.h"

enum class BigGiftComeFrom { FirstGuide, AfterLevel };

// A gift box that leads to a gift pack.
class UIBigGiftCome : public GameScreen<UIBigGiftCome> {
public:
    static constexpr const char* Name = "UIBigGiftCome";

    static void Show(BigGiftComeFrom /*From*/) { open(); }
    static void describe(Description<UIBigGiftCome>& d);
};
