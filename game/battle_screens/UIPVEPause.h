#pragma once
#include "game/ui/GameScreen.h"

// The pause of a battle, which stands still while this is shown.
class UIPVEPause : public GameScreen<UIPVEPause> {
public:
    static constexpr const char* Name = "UIPVEPause";
    static void Show();
    void OnContinue();
    void OnAgain();  // gives the battle up
    void OnClose() override { OnContinue(); }
    static void describe(Description<UIPVEPause>& d);
};
