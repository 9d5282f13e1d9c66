#pragma once
#include "game/ui/GameScreen.h"

// The arena's ranking. It stays empty until a service ranks duels.
class ArenaRankPanel : public GameScreen<ArenaRankPanel> {
public:
    static constexpr const char* Name = "Arena06_RankPanel";

    static void Show() { open(); }
    static void describe(Description<ArenaRankPanel>& d);
};
