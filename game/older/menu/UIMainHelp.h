#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/SlidePanel.h"
#include "game/ui/GameScreen.h"

class Label;

// How the game is played, on a page that slides in over the older main menu.
class UIMainHelp : public GameScreen<UIMainHelp, SlidePanel> {
public:
    static constexpr const char* Name = UIPanelNames::HelpPanel;
    void FlushAll() override;
    static void describe(Description<UIMainHelp>& d);

private:
    void closed() override;

    Ref<Label> help;
};
