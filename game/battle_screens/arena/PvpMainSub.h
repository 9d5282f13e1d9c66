#pragma once
#include "game/ui/GameScreen.h"

// The arena's page of rules.
class PvpMainSub : public GameScreen<PvpMainSub> {
public:
    static constexpr const char* Name = "Arena02_PvpMainSub1Panel";

    static void describe(Description<PvpMainSub>& d);
};
