#pragma once
#include "game/ui/GameScreen.h"

// The battle lobby.
class UIPVESelect : public GameScreen<UIPVESelect> {
public:
    static constexpr const char* Name = "UIPVESelect";

    static void Show() { open(); }
    static float s_fighting() { return 0; }  // the fight value of the team that was chosen last
    static void describe(Description<UIPVESelect>& d);
};
