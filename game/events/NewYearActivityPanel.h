#pragma once
#include "game/ui/GameScreen.h"

// The holiday boss's page, from which the player enters the fight.
class NewYearActivityPanel : public GameScreen<NewYearActivityPanel> {
public:
    static constexpr const char* Name = "NewYearActivityPanel";
    static void Show();
    static void describe(Description<NewYearActivityPanel>& d);
};
