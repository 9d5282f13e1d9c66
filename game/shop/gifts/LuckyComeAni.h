#pragma once
#include "game/ui/GameScreen.h"

// A short banner that announces the session's discount. When it ends, the screen below shows its discount button.
class LuckyComeAni : public GameScreen<LuckyComeAni> {
public:
    static constexpr const char* Name = "LuckyComeAni";

    static void Show();
    void PlayLuckyComeMusic();
    void NeedShowCheapBtn();  // the end of the animation
    void OnClose() override { NeedShowCheapBtn(); }
    static void describe(Description<LuckyComeAni>& d);
};
