#pragma once
#include "game/ui/GameScreen.h"

// The display of a battle.
class UIPVEGameRun : public GameScreen<UIPVEGameRun> {
public:
    static constexpr const char* Name = "UIPVEGameRun";

    static inline bool isBackSelectRole = false;  // the menus come back at the lobby
    static void describe(Description<UIPVEGameRun>& d);
};
