#pragma once
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/level_map/rules/StoryDatas.h"
#include "game/level_map/rules/StoryInterface.h"

// The data of the level map, made after GameCore and the catalogues of heroes and weapons.
struct LevelRules {
    ModelLevel_ReadDatas levels;
    StoryDatas stories;
    StoryInterface storyInRun;
};
