#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/heroes/HeroLevelPanel.h"
#include "game/ui/GameScreen.h"

// The hero level-up panel within a run, over its pause, death or settlement.
class UIGameRunUpdateRole : public GameScreen<UIGameRunUpdateRole, HeroLevelPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameRunUpdateRolePanel;
    static void describe(Description<UIGameRunUpdateRole>& d);

private:
    void announce(int level, int hitPoints) override;
    void closed() override { backToRunPanel(); }
};
