#pragma once
#include "game/ui/GameScreen.h"
class Button;

// The front page of the arena. No service matches rivals, so a challenge and the ranking only answer with a tip.
class PvpMainPanel : public GameScreen<PvpMainPanel> {
public:
    static constexpr const char* Name = "Arena01_PvpMainPanel";

    static void Show() { open(); }
    void OnClickShop();
    void OnClickRank();
    void OnClickBatchUp();
    void OnClickFight(Button& rival);  // its node bears the rival's name
    void OnClose() override;           // to the hero screen, or out of a game to the menus

    static void describe(Description<PvpMainPanel>& d);
};
