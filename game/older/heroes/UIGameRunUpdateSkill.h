#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/heroes/SkillLevelPanel.h"
#include "game/ui/GameScreen.h"

// The skill level-up panel within a run.
class UIGameRunUpdateSkill : public GameScreen<UIGameRunUpdateSkill, SkillLevelPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameRunUpdateSkillPanel;
    static void describe(Description<UIGameRunUpdateSkill>& d);

private:
    void closed() override { backToRunPanel(); }
};
