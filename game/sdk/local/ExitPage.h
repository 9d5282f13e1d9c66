#pragma once
#include "game/ui/GameScreen.h"

// The device's question before it ends the game. ExitPage::Show()
class ExitPage : public GameScreen<ExitPage> {
public:
    static constexpr const char* Name = "ExitPage";
    static void Show() { open(Depth::onTop()); }
    void OnExit();
    static void describe(Description<ExitPage>& d);
};
