#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/heroes/SkillLevelPanel.h"
#include "game/ui/GameScreen.h"

// The skill level-up panel of the hero screen.
class UISkillUpdateProperty : public GameScreen<UISkillUpdateProperty, SkillLevelPanel> {
public:
    static constexpr const char* Name = UIPanelNames::SkillUpdateClickToPanel;
    static void describe(Description<UISkillUpdateProperty>& d);

private:
    void closed() override { backFromLevelUp(); }
};
