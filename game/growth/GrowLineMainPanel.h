#pragma once
#include "game/ui/GameScreen.h"

// The training screen of the growth line.
class GrowLineMainPanel : public GameScreen<GrowLineMainPanel> {
public:
    static constexpr const char* Name = "UIGrowLineMainPanel";
    static void Show(bool isFromInGame, int depth = Depth::Page);
    static void describe(Description<GrowLineMainPanel>& d);
};
