#pragma once
#include "game/ui/GameScreen.h"

// The display over a duel: the hero's blood, the outcome, and the way back to the menus, which is open at any time.
class ArenaDuelUI : public GameScreen<ArenaDuelUI> {
public:
    static constexpr const char* Name = "ArenaDuelUI";

    void showOutcome(bool isWin);
    void OnClose() override;  // to the hero screen
    static void describe(Description<ArenaDuelUI>& d);

private:
    Ref<Node> outcome, won, lost;
};
