#pragma once
#include "game/ui/GameScreen.h"

// The pack of all pets.
class PetDoubleGiftUI : public GameScreen<PetDoubleGiftUI> {
public:
    static constexpr const char* Name = "PetDoubleGiftUI";
    static void Show();
    static void describe(Description<PetDoubleGiftUI>& d);
};
