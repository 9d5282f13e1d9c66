#pragma once
#include "game/ui/Depth.h"
#include "game/ui/GameScreen.h"

// The achievement cups.
class PrizeCupMainPanel : public GameScreen<PrizeCupMainPanel> {
public:
    static constexpr const char* Name = "UIPrizeCupMainPanel";

    static void Show() { open(Depth::Dialog); }
    static void describe(Description<PrizeCupMainPanel>& d);
};
