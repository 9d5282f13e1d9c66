#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/heroes/HeroLevelPanel.h"
#include "game/ui/GameScreen.h"

// The hero level-up panel of the hero screen.
class UIUpdateRoleProperty : public GameScreen<UIUpdateRoleProperty, HeroLevelPanel> {
public:
    static constexpr const char* Name = UIPanelNames::UpdateRolePanel;
    static void describe(Description<UIUpdateRoleProperty>& d);

private:
    void announce(int level, int hitPoints) override;
    void closed() override;
};
