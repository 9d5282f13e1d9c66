#pragma once
#include "game/ui/GameScreen.h"

// The question before the game ends, as a device's services would ask it. ExitPage::Show()
class ExitPage : public GameScreen<ExitPage> {
public:
    static constexpr const char* Name = "ExitPage";
    static void Show() { open(Depth::onTop()); }
    void OnExit();
    static void describe(Description<ExitPage>& d);
};
