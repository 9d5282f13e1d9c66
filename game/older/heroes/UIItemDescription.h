#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/heroes/EquipmentPanel.h"
#include "game/ui/GameScreen.h"

// The equipment panel of the hero screen.
class UIItemDescription : public GameScreen<UIItemDescription, EquipmentPanel> {
public:
    static constexpr const char* Name = UIPanelNames::ItemClickToPanel;
    static void describe(Description<UIItemDescription>& d);

private:
    void refuseUnfinished() override;
    void closed() override { backToHeroScreen(); }
};
