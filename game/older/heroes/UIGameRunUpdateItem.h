#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/heroes/EquipmentPanel.h"
#include "game/ui/GameScreen.h"

// The equipment panel within a run, over its death panel.
class UIGameRunUpdateItem : public GameScreen<UIGameRunUpdateItem, EquipmentPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameRunUpdateItemPanel;
    static void describe(Description<UIGameRunUpdateItem>& d);

private:
    void closed() override { backToRunPanel(); }
};
