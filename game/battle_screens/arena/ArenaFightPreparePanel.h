#pragma once
#include "game/ui/GameScreen.h"
class Sprite;

// The arena's page before a duel, where the two sides face each other.
class ArenaFightPreparePanel : public GameScreen<ArenaFightPreparePanel> {
public:
    static constexpr const char* Name = "Arena04_FightPreparePanel";

    static void Show() { open(); }
    void OnClickStart();      // loads the duel
    void OnClose() override;  // back to the arena's front page

    void enabled() override;
    static void describe(Description<ArenaFightPreparePanel>& d);

private:
    Ref<Sprite> ourFigure;
};
