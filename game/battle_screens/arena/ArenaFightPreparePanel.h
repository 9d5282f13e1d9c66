#pragma once
#include "game/ui/GameScreen.h"

// The arena's page before a duel, where the two sides face each other.
class ArenaFightPreparePanel : public GameScreen<ArenaFightPreparePanel> {
public:
    static constexpr const char* Name = "Arena04_FightPreparePanel";

    static void Show() { open(); }
    void OnClose() override;  // back to the arena's front page
    static void describe(Description<ArenaFightPreparePanel>& d);
};
