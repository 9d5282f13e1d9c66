#pragma once
#include "game/ui/GameScreen.h"

// The pack of all heroes.
class RoleDoubleGiftUI : public GameScreen<RoleDoubleGiftUI> {
public:
    static constexpr const char* Name = "RoleDoubleGiftUI";
    static void Show();
    static void describe(Description<RoleDoubleGiftUI>& d);
};
