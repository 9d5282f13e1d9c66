#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"

// The screen before a level. Set the cell Game_Level_Type first.
class GameLevelDescUI : public Component {
public:
    static constexpr const char* Name = "GameLevelDescPanel";
    static void Show(LevelId levelId, int specialFromLevel = 0);       // above 0: entered from the special level beside that one
};
