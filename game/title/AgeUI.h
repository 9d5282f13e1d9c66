#pragma once
#include "game/ui/GameScreen.h"

// For which age the game is made, and why. AgeUI::Show()
class AgeUI : public GameScreen<AgeUI> {
public:
    static constexpr const char* c_name = "AgeUI";
    static constexpr const char* Name = c_name;
    static void Show();
    void OnClickClose();
    static void describe(Description<AgeUI>& d);
};
