#pragma once
#include "game/ui/GameScreen.h"

// Follows a battle.
class UIPVEFightAccount : public GameScreen<UIPVEFightAccount> {
public:
    static constexpr const char* Name = "UIPVEFightAccount";
    static void Show(bool, const std::string&) { open(0); }
    static void describe(Description<UIPVEFightAccount>& d);
};
