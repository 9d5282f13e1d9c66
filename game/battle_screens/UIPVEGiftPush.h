#pragma once
#include "game/ui/GameScreen.h"

// Follows a battle.
class UIPVEGiftPush : public GameScreen<UIPVEGiftPush> {
public:
    static constexpr const char* Name = "UIPVEGiftPush";
    static void Show(bool, const std::string&) { open(0); }
    static void describe(Description<UIPVEGiftPush>& d);
};
