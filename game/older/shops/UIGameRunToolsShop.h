#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/run_end/RunPanel.h"
#include "game/ui/GameScreen.h"
#include <string>

class Button;

// The tool shop within an older run: the five offers of the tool table.
class UIGameRunToolsShop : public GameScreen<UIGameRunToolsShop, RunPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameRunToolsShopPanel;
    static void Show();
    static void buy(int row);  // of the tool table

    static int getRoleToolsNumber(std::string_view toolsName);  // how many the player has; 0 for an unknown name
    void FlushAll();
    void OnClickTOBuyTools(Button& button);
    void gotoShop();
    void onClose();
    void OnClose() override;

    void enabled() override;
    static void describe(Description<UIGameRunToolsShop>& d);

private:
    Ref<Node> offers;
};
