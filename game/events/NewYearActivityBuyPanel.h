#pragma once
#include "game/ui/GameScreen.h"

// Sells firecrackers during the fight with the holiday boss, and holds the run meanwhile.
class NewYearActivityBuyPanel : public GameScreen<NewYearActivityBuyPanel> {
public:
    static constexpr const char* Name = "NewYearActivityBuyPanel";
    static void Show();
    static void describe(Description<NewYearActivityBuyPanel>& d);
};
