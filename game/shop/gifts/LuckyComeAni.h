#pragma once
#include "game/ui/GameScreen.h"

// Announces a discount.
class LuckyComeAni : public GameScreen<LuckyComeAni> {
public:
    static constexpr const char* Name = "LuckyComeAni";

    static void Show() { open(2000); }
    static void describe(Description<LuckyComeAni>& d);
};
