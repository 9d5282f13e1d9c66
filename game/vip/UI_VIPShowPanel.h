#pragma once
#include "game/ui/GameScreen.h"

// The VIP levels.
class UI_VIPShowPanel : public GameScreen<UI_VIPShowPanel> {
public:
    static constexpr const char* Name = "VIPShowPanel";

    static void Show(int depth) { open(depth); }
    static void describe(Description<UI_VIPShowPanel>& d);
};
