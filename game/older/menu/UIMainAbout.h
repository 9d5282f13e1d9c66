#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/SlidePanel.h"
#include "game/ui/GameScreen.h"

class Label;

// Who made the game, on a page that slides in over the older main menu.
class UIMainAbout : public GameScreen<UIMainAbout, SlidePanel> {
public:
    static constexpr const char* Name = UIPanelNames::AboutPanel;
    void FlushAll() override;
    static void describe(Description<UIMainAbout>& d);

private:
    void closed() override;

    Ref<Label> about;
};
